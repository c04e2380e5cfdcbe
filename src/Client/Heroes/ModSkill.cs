namespace GameClient;

public class ModSkill : ClientModule;
