/*
 * Sends the typed text to Client.Guild.FindGuild and lists the guilds that come back, keeping the
 * same list in found so that a refusal can clear a guild's request flag and redraw the rows
 * without a new search.
 */
namespace GameUI;

/// <summary>The search page of the join board.</summary>
public sealed class GuildSearchBoard : Component
{
    public TextInput labInput;
    public LoopListContent scrollContent;
    public SceneObject goNoGuild;

    List<GuildInfo> found = [];

    protected override void OnEnabled() => Client.EventMgr.Listen(this, OnRefused, EventEnum.Guild_OnRefuse);

    protected override void OnDisabled()
    {
        scrollContent.ClearData();
        goNoGuild.Active = true;
    }

    /// <summary>The guild can be asked again.</summary>
    void OnRefused(EventEnum type, object[] args)
    {
        // The event carries the ID as an integer while guild.ID is a string, so 12 is formatted to
        // "12" before the comparison. A guild outside the last result is skipped.
        found.Find(guild => guild.ID == $"{args[0]}")?.AlreadyRequestJoin = false;
        scrollContent.RefreshItemData();
    }

    public void SearchGuild()
    {
        if (labInput.Value == "")
        {
            TextTip.Show("请输入搜索条件");
            return;
        }
        Client.Guild.FindGuild(labInput.Value, (state, list) =>
        {
            // The reply comes later, so this component is tested too before its fields are
            // touched.
            if (GuildCallBackMsg.Passes(state) && this)
                SetItemListInfo(list!);
        });
    }

    public void SetItemListInfo(List<GuildInfo> list)
    {
        found = list;
        scrollContent.setData(list);
        goNoGuild.Active = list.Count == 0;
    }
}
