declare module 'react-native-razorpay' {
  const RazorpayCheckout: {
    open(options: object): Promise<import('./paymentSheet').GatewayPayment>;
    onExternalWalletSelection(listener: (choice: { external_wallet: string }) => void): void;
  };
  export default RazorpayCheckout;
}
