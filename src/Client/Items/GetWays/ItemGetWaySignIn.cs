namespace GameClient;

public sealed class ItemGetWaySignIn() : FuncGetWay("SignIn", "SignInDialog");
