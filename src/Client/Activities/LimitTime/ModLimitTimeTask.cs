namespace GameClient;

public class ModLimitTimeTask : ClientModule;
