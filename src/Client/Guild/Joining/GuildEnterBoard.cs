/*
 * Lists the guilds that FindGuildList returns. They are loaded shortly after the page is enabled
 * and again when a request is refused, and the rows are cleared when it is disabled.
 */
namespace GameUI;

/// <summary>The list of guilds on the join board.</summary>
public sealed class GuildEnterBoard : Component
{
    const float LoadDelay = .01f;

    public LoopListContent scrollContent;
    public SceneObject goEmpty;

    protected override void OnEnabled()
    {
        CallLater(UpdateGuildList, LoadDelay);
        Client.EventMgr.Listen(this, OnRefused, EventEnum.Guild_OnRefuse);
    }

    protected override void OnDisabled() => scrollContent.ClearData();

    /// <summary>The guild can be asked again.</summary>
    void OnRefused(EventEnum type, object[] args) => UpdateGuildList();

    public void UpdateGuildList() => Client.Guild.FindGuildList((state, list) =>
    {
        // The page may be gone when the answer comes. The list is used only after Passes has
        // accepted the state.
        if (this && GuildCallBackMsg.Passes(state))
            SetItemListInfo(list!);
    });

    public void SetItemListInfo(List<GuildInfo> list)
    {
        scrollContent.Refill(list);
        goEmpty.Active = list.Count == 0;
    }
}
