namespace GameClient;

public class ModOfficer : ClientModule;
