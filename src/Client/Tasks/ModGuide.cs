namespace GameClient;

public class ModGuide : ClientModule;
