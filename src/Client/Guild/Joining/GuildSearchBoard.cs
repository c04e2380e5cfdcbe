namespace GameUI;

/// <summary>The search page of the join board.</summary>
public sealed class GuildSearchBoard : Component
{
    public TextInput labInput;
    public LoopListContent scrollContent;
    public SceneObject goNoGuild;

    protected override void OnDisabled()
    {
        scrollContent.ClearData();
        goNoGuild.Active = true;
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
            if (GuildCallBackMsg.Passes(state) && this)
                SetItemListInfo(list!);
        });
    }

    public void SetItemListInfo(List<GuildInfo> list)
    {
        scrollContent.setData(list);
        goNoGuild.Active = list.Count == 0;
    }
}
