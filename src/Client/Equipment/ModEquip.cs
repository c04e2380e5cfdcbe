namespace GameClient;

public class ModEquip : ClientModule;
