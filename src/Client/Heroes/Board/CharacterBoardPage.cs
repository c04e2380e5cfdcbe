namespace GameUI;

/// <summary>
/// A page of the <see cref="CharacterBoard"/>. The board hides and shows the open page whenever the hero changes. A page that
/// changes the hero calls <see cref="CharacterBoard.DataUpdate"/> and refreshes itself.
/// </summary>
public abstract class CharacterBoardPage<T> : Singleton<T> where T : CharacterBoardPage<T>
{
    protected override void OnEnabled()
    {
        if (CharacterBoard.instance && CharacterBoard.ShowHeroInfo is { } hero)
            SetData(hero);
    }

    /// <summary>Fills the page; called each time it is shown.</summary>
    public abstract void SetData(HeroInfo hero);
}
