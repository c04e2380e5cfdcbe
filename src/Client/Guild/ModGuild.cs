namespace GameClient;

public class ModGuild : ClientModule;
