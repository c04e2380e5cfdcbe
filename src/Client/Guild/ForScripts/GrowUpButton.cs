namespace GameUI;

/// <summary>Leads from a guild's battle to the heroes' skills, with the guild board beneath.</summary>
public sealed class GrowUpButton : Component, IPointerClick
{
    const int SkillsPage = 1;

    public void OnPointerClick(PointerEvent e)
    {
        UI.Interface.ExitGame(UIBackType.Main);
        UI.Interface.UIBackTo(new(UIType.Menu_Guild));
        CharacterBoard.Show(null, SkillsPage, false);
    }
}
