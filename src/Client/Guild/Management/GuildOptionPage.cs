/*
 * Keeps an edited copy of the icon, join policy and required level in fields, while the new name
 * stays in the input. IniOptionData loads the copy whenever the page is enabled, the step methods
 * change it and redraw it through ShowTerms, and SaveGuildSetting sends it. An unchanged name
 * needs one request; a new one needs a confirmed price and two requests, first the settings and
 * then the name.
 */
using static GameUI.GuildCallBackMsg;

namespace GameUI;

/// <summary>Edits the guild's icon, name and terms of joining. Nothing is sent until the page is saved.</summary>
public sealed class GuildOptionPage : Singleton<GuildOptionPage>
{
    public Image sprIcon;
    public Text labJoinType;
    public Text labJoinLevel;
    public Image leftRequireLevelBtn;
    public Image rightRequireLevelBtn;
    public TextInput inputName;

    int iconID = 100;
    int joinLevel = 35;
    int intJoinPolicy;

    protected override void OnEnabled() => IniOptionData();

    public void IniOptionData()
    {
        var guild = Client.Me.Guild!;
        joinLevel = guild.RequireLevel;
        intJoinPolicy = (int)guild.JoinPolicy;
        inputName.Value = guild.Name;
        SetGuildIcon(guild.IconID);
        ShowTerms();
    }

    /// <summary>A step beyond either end leads to the other end.</summary>
    public void SetJoinType(int value)
    {
        const int last = (int)GuildJoinPolicy.RefuceAll;
        // Policies are treated as the whole numbers from 0 to last: 0 with a step of -1 gives -1
        // and so last, while last + 1 gives 0.
        intJoinPolicy = (intJoinPolicy + value) switch
        {
            < 0 => last,
            > last => 0,
            var policy => policy,
        };
        ShowTerms();
    }

    public void SetJoinLevel(int value)
    {
        // The level stops at its ends instead of wrapping: with limits of 30 and 60, a step of 1
        // from 60 stays at 60. Math.Clamp throws if the lower limit is above the upper one.
        joinLevel = Math.Clamp(joinLevel + value, Client.Guild.JoinGuildRequireLevel, Client.Player.MaxLevel);
        ShowTerms();
    }

    void ShowTerms()
    {
        labJoinType.Value = GetGuildJoinPolicy((GuildJoinPolicy)intJoinPolicy);
        labJoinLevel.Value = $"{joinLevel}";
        SetRequireLevelBtnStyle(joinLevel);
    }

    public void SetRequireLevelBtnStyle(int requireLevel)
    {
        // These are the limits of the clamp in SetJoinLevel, so an arrow turns grey when the level
        // has reached its end.
        PlaxoGrey.SetGreyMaterailAll(leftRequireLevelBtn, requireLevel <= Client.Guild.JoinGuildRequireLevel);
        PlaxoGrey.SetGreyMaterailAll(rightRequireLevelBtn, requireLevel >= Client.Player.MaxLevel);
    }

    public void ChangeIconButton() => GuildIconDialog.Show(SetGuildIcon, iconID);

    public void SetGuildIcon(int iconID)
    {
        this.iconID = iconID;
        GuildScreens.ShowIcon(sprIcon, iconID);
    }

    public void SaveGuildSetting()
    {
        var guild = Client.Me.Guild!;
        var name = GuildScreens.Clean(inputName);
        var cost = Client.Guild.ChangeNameCost;
        if (name == "")
        {
            TextTip.Show($"请输入{Word}名称");
            return;
        }
        if (GuildScreens.IsSensitive(name, "名字"))
            return;
        // Only a new name costs gems. The balance is tested before the question, so a player with
        // too few gets the NoGem message and nothing is sent, not even the other settings.
        if (name == guild.Name)
            ChangeOptionRequest(Saved);
        else if (Client.Me.Gem.Amount >= cost)
            GuildNoticeTip.Show(new($"是否消耗{cost}元宝进行本次修改", () => ChangeOptionRequest(Rename)) { IsFocusNo = true });
        else
            ShowCallBack(GuildOperationState.NoGem);

        // Serves as the success action of the settings request, so a refused settings change sends
        // no rename.
        void Rename() => guild.ChangeName(name, OnSuccess(Saved));
        static void Saved() => TextTip.Show("保存设置成功");
    }

    public void ChangeOptionRequest(Action onDone) => Client.Me.Guild?.ChangeSetting(iconID, (GuildJoinPolicy)intJoinPolicy, joinLevel, OnSuccess(onDone));
}
