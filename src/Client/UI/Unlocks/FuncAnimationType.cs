namespace GameUI;

public enum FuncAnimationType
{
    /// <summary>To a building of the city.</summary>
    MainCity,

    /// <summary>To an entry of a menu.</summary>
    MainBoard,
}
