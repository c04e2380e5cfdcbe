namespace GameClient;

public class ModHome : ClientModule;
