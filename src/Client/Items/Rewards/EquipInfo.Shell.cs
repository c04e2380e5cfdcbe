namespace GameClient;

// TODO(equipment): remove this shell once the class exists
public partial class EquipInfo;
