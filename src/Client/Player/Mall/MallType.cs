namespace GameClient;

public enum MallType
{
    Privilege = 1,
    LuckyCat,

    /// <summary>The lucky one.</summary>
    One,
    Package,
}
