namespace GameUI;

/// <summary>A guide's or a story's page above the menus, one at a time.</summary>
public abstract class HelpUI : BaseUI
{
    protected override UIModule Layer => UI.Help;
}
