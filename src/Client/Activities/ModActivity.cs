namespace GameClient;

public class ModActivity : ClientModule;
