namespace GameClient;

public class ModLeaderboard : ClientModule;
