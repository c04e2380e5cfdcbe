namespace GameUI;

/// <summary>The list of guilds on the join board.</summary>
public sealed class GuildEnterBoard : Component
{
    const float LoadDelay = .01f;

    public LoopListContent scrollContent;
    public SceneObject goEmpty;

    protected override void OnEnabled() => CallLater(UpdateGuildList, LoadDelay);
    protected override void OnDisabled() => scrollContent.ClearData();

    public void UpdateGuildList() => Client.Guild.FindGuildList((state, list) =>
    {
        if (this && GuildCallBackMsg.Passes(state))
            SetItemListInfo(list!);
    });

    public void SetItemListInfo(List<GuildInfo> list)
    {
        scrollContent.setData(list);
        goEmpty.Active = list.Count == 0;
    }
}
