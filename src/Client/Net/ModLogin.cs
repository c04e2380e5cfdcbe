namespace GameClient;

public class ModLogin : ClientModule;
