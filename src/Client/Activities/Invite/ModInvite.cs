namespace GameClient;

public class ModInvite : ClientModule;
