namespace GameClient;

public class ModHero : ClientModule;
