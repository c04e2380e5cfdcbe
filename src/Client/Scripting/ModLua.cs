namespace GameClient;

public class ModLua : ClientModule;
