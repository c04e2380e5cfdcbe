namespace GameClient;

public class ModSignIn : ClientModule;
