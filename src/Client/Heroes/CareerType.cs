namespace GameClient;

/// <summary>The careers: fighters and casters, and the armoured ones who stand in front.</summary>
[Flags]
public enum CareerType
{
    PAttack = 1,
    MAttack = 2,
    PArmor = 4,
    MArmor = 8,
}
