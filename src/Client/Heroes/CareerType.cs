namespace GameClient;

/// <summary>The callings: those who strike or cast, and those in armour who stand in front.</summary>
[Flags]
public enum CareerType
{
    PAttack = 1,
    MAttack = 2,
    PArmor = 4,
    MArmor = 8,
}
