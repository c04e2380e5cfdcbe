namespace GameUI;

/// <summary>Steps that the guild's screens share.</summary>
static class GuildScreens
{
    /// <summary>Returns whether the guild function is unlocked, and tells the player when it is not.</summary>
    public static bool CheckUnlocked() => FuncLock.Pass(Client.Guild.GetFunc());

    /// <summary>Loads the player's guild and opens one of its menus; a player without a guild gets the join board.</summary>
    public static void Open<T>(BaseUIInfo menu, bool isAudio) where T : DialogUI
    {
        if (isAudio)
            AudioController.Instance.PlayUISfx(AudioName.Audio_Normal_Button);
        if (!CheckUnlocked() || UI.Dialog.CurrentMenu == menu.Type)
            return;
        Client.Guild.GetMyGuildInfo(GuildCallBackMsg.OnSuccess(() =>
        {
            if (Client.Me.Guild == null)
                ShowJoinBoard();
            else if (UI.Dialog.CurrentMenu != menu.Type)
                UI.Dialog.ShowUI<T>(menu);
        }));
    }

    /// <summary>Loads the guild anew for a menu that has come back on top.</summary>
    public static void Reload(DialogUI board, Action refresh) => Client.Guild.GetMyGuildInfo(GuildCallBackMsg.OnSuccess(() =>
    {
        if (!board)
            return;
        if (Client.Me.Guild == null)
            ShowJoinBoard();
        else
            refresh();
    }));

    /// <summary>The menus of a guild that the player has lost are closed first, so that the back key does not lead to them.</summary>
    public static void ShowJoinBoard()
    {
        if (UI.Dialog.DialogStack.Any(level => level.Menu is UIType.Menu_Guild or UIType.Menu_GuildMember or UIType.Menu_GuildManager or UIType.Menu_ImmortalTask))
            BackToCity();
        if (UI.Dialog.CurrentMenu != UIType.Menu_GuildJoinBoard)
            GuildJoinBoard.Show();
    }

    public static void BackToCity() => UI.Interface.UIBackTo(new(UIType.Dialog_MainMenu_Main));

    /// <summary>Asks to join a guild from the join board or the chat. A guild that admits the player at once takes that screen's place.</summary>
    public static void Join(GuildInfo guild, Action? onAsked = null)
    {
        if (Client.Me.Guild == null && guild.JoinPolicy == GuildJoinPolicy.RefuceAll)
        {
            TextTip.Show($"该{GuildCallBackMsg.Word}暂不招人");
            return;
        }
        guild.RequestJoin(GuildCallBackMsg.OnSuccess(() =>
        {
            var name = $"{GuildCallBackMsg.Word}“{PlayerText.Line(guild.Name)}”";
            onAsked?.Invoke();
            if (Client.Me.Guild == null)
            {
                TextTip.Show($"已申请加入{name}");
                return;
            }
            TextTip.Show($"成功加入{name}");
            GuildBoard.Show();
        }));
    }

    /// <summary>Removes all white space from a field and returns what is left.</summary>
    public static string Clean(TextInput field) => field.Value = UIInputRegex.IgnoreSpecialCharacters(field.Value);

    /// <summary>Returns whether the text has a sensitive word, and tells the player when it has.</summary>
    /// <param name="what">What the player has typed: "名字".</param>
    public static bool IsSensitive(string text, string what)
    {
        Client.Words.Filter(text, out var isLimit);
        if (isLimit)
            TextTip.Show($"您输入的{what}中包含敏感字符，请检查");
        return isLimit;
    }

    public static void ShowIcon(Image image, int iconID) => image.Sprite = AtlasManager.GetSprite(Client.Icon[iconID]);
}
