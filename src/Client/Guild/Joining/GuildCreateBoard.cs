/*
 * Founds a guild from an icon, a name and a notice. CreateGuildButton checks the texts and then
 * the state from GetCreateGuildState, and asks for confirmation; Create sends the request and
 * opens the hall on success. GuildIconDialog returns its choice through SetGuildIcon.
 */
using static GameUI.GuildCallBackMsg;

namespace GameUI;

/// <summary>The page of the join board on which a guild is founded.</summary>
public sealed class GuildCreateBoard : Component
{
    const int LongestName = 7;

    public Image sprIcon;
    public Image sprCoinIcon;
    public Text labCost;
    public Text labDescribe;
    public TextInput inputName;
    public TextInput inputNotice;

    /// <summary>
    /// Kept from the button press until the player confirms, so that Create sends the name that was
    /// checked.
    /// </summary>
    string guildName = "";
    int iconID;

    protected override void OnEnabled()
    {
        SetGuildIcon(Client.Guild.DefaultIconID);
        labCost.Value = $"x{Client.Guild.CreateGuildGemCost:#,0}";
        if (App.Television && inputName.Value == "")
            inputName.Value = ProposeName(); // A remote control can't type.
        labDescribe.Value = $"（小提示：创建{Word}需要侠士等级达到{Client.Guild.CreateGuildRequireLevel}级）";
    }

    static string ProposeName()
    {
        var founder = UIInputRegex.IgnoreSpecialCharacters(Client.Me.GetNickName());
        // Leaves room for Word within LongestName: if Word has 2 characters, up to 7 - 2 = 5 of
        // the nickname are kept. The Min keeps a shorter nickname whole, where the range would
        // otherwise throw.
        return founder[..Math.Min(founder.Length, LongestName - Word.Length)] + Word;
    }

    public void SetGuildIcon(int iconID)
    {
        this.iconID = iconID;
        GuildScreens.ShowIcon(sprIcon, iconID);
    }

    public void ChangeIconButton() => GuildIconDialog.Show(SetGuildIcon, iconID);

    public void CreateGuildButton()
    {
        // Clean also writes the stripped name back, so the field shows what will be sent, and a
        // name of only spaces counts as empty below.
        guildName = GuildScreens.Clean(inputName);
        if (GuildScreens.IsSensitive(guildName, "名字") || GuildScreens.IsSensitive(inputNotice.Value, "公告"))
            return;
        if (guildName == "")
            TextTip.Show($"请输入{Word}名称");
        else if (Passes(Client.Guild.GetCreateGuildState()))
            NoticeTip.Warn($"{Word}创建后，你将自动成为帮主。是否确认创建{Word}？", "创建", Create);
    }

    void Create() => Client.Guild.CreateGuild(guildName, iconID, inputNotice.Value, OnSuccess(() =>
    {
        TextTip.Show($"{Word}创建成功");
        GuildBoard.Show();
    }));
}
