namespace GameClient;

public class ModVIP : ClientModule;
