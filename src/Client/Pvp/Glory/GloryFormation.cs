namespace GameUI;

/// <summary>The team that both attacks and defends on the glory ladder.</summary>
public sealed class GloryFormation : Formation
{
    public override TeamInfo CopyTeam() => new(Client.Glory.Team ?? new());

    public override void Save(TeamInfo team) => Client.Glory.SaveDefenceTeam(team, saved =>
    {
        if (saved)
            UI.Dialog.UIBackTo(new UIStack(UIType.Menu_Glory));
    });
}
