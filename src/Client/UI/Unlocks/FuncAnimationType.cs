namespace GameUI;

public enum FuncAnimationType
{
    /// <summary>The icon flies to a building of the city.</summary>
    MainCity,

    /// <summary>The icon flies to an entry of a menu.</summary>
    MainBoard,
}
