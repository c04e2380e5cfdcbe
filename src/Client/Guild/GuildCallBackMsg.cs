namespace GameUI;

/// <summary>The texts of guild operations, duties and join policies.</summary>
public static class GuildCallBackMsg
{
    /// <summary>The game's word for a guild.</summary>
    internal static string Word => Client.Guild.GetFunc().DisplayName;

    /// <summary>Says why an operation was refused. A failed request shows nothing here, because the connection has shown its error.</summary>
    public static void ShowCallBack(GuildOperationState state)
    {
        if (state == GuildOperationState.NoGem)
            UI.Interface.ShowNoGemTip("元宝不足，是否充值？");
        else if (TextOf(state) is { } text)
            TextTip.Show(text);
    }

    /// <summary>Returns whether the state is OK, and shows its message when it is not.</summary>
    internal static bool Passes(GuildOperationState state)
    {
        ShowCallBack(state);
        return state == GuildOperationState.OK;
    }

    /// <summary>A callback that runs the action after OK and shows the message of any other state.</summary>
    internal static Action<GuildOperationState> OnSuccess(Action action) => state =>
    {
        if (Passes(state))
            action();
    };

    static string? TextOf(GuildOperationState state) => state switch
    {
        GuildOperationState.RequireLevel => "侠士等级不足",
        GuildOperationState.NotInGuild => $"你当前不在{Word}中",
        GuildOperationState.AlreadyInGuild => $"你已经在{Word}中",
        GuildOperationState.NeedGuildInfo => $"未获得{Word}信息",
        GuildOperationState.NotMyGuild => $"此{Word}不是你所在的{Word}",
        GuildOperationState.RequireHigherDuty => "此操作需要更高权限",
        GuildOperationState.DutyTooHigh => "职位太高",
        GuildOperationState.AlreadyGotReward => "今天的俸禄已经领过了哦",
        GuildOperationState.AlreadyRequestJoin => $"已向此{Word}提交过加入申请",
        GuildOperationState.NotGuildMember => $"该侠士不是{Word}成员",
        GuildOperationState.ThisIsMe => "不能对自己进行操作",
        GuildOperationState.RequestIsDealt => "请求已处理",
        GuildOperationState.NoHigherDuty => "职位已最高",
        GuildOperationState.NoLowerDuty => "职位已最低",
        GuildOperationState.HasOtherMember => $"{Word}还有其他成员，不能解散哦",
        _ => null,
    };

    public static string GetGuildDutyName(GuildDuty duty, bool isShowInList = false) => GuildInfo.TitleOf(duty) is not "" and var title ? title : "帮众";

    public static string GetGuildJoinPolicy(GuildJoinPolicy policy) => policy switch
    {
        GuildJoinPolicy.NeedAccept => "需要审核",
        GuildJoinPolicy.RefuceAll => "不可加入",
        _ => "任何人",
    };
}
