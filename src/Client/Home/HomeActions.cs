/*
 * Gathers the flows for upgrading, renaming, sweeping and editing the notice, so that the home's
 * screens share their checks and questions. Each flow chooses between a tip, a dialog and a
 * request by the state that the home or building reports. Callers pass a refresh that runs after
 * the action, in Rename only when it succeeded.
 */
namespace GameUI;

/// <summary>What several screens of the home let the player do.</summary>
static class HomeActions
{
    public const int LongestName = 11;

    /// <summary>Returns the player's home, or null after telling the player what is missing.</summary>
    public static HomeInfo? RequireHome(SystemFunc func)
    {
        if (!FuncLock.Pass(func))
            return null;
        if (Client.Me.Home == null)
            TextTip.Show("需要首先创建家园");
        return Client.Me.Home;
    }

    public static void ShowLack(ItemData item)
    {
        TextTip.Show($"{item.Name}数量不足");
        ItemInfoTipDialog.Show(item);
    }

    public static void UpgradeHouse(FamilyInfo family, Action refresh)
    {
        // A finished upgrade can still count as being in upgrade, so it is tested first; the other
        // way round the player would only be told to wait.
        if (family.IsUpgradeOver)
            FinishUpgrade(family, refresh);
        else if (family.IsInUpgrade)
            TextTip.Show("仙府正在升级中");
        else
            HomeBuildUpgradeDialog.Show(family, _ => refresh());
    }

    /// <summary>Puts a building into use whose upgrade has taken its time.</summary>
    public static void FinishUpgrade(BaseBuildingInfo building, Action? onDone)
    {
        // Taken before the request, so that the result dialog can set the old data against the
        // new.
        var before = building.BaseData;
        building.FinishUpgrade(success =>
        {
            // This runs on failure too, and before the dialog, so that a screen opened by it
            // doesn't cover the result.
            onDone?.Invoke();
            if (success)
                HomeBuildFinishUpgradeDialog.Show(before, building.BaseData);
        });
    }

    /// <summary>An empty field shows the present message and keeps it.</summary>
    public static void EditNotice(FamilyInfo family, Action refresh) => TextInputDialog.Show(family.Message, text =>
    {
        if (text != "")
            family.SetNotice(text, _ => refresh());
    }, "修改仙府留言");

    public static void Rename(HomeInfo home, Action refresh)
    {
        ChangeNameDialog.Show(home.Name!, Confirm, "修改仙府名称", haveRandom: false, "", LongestName);

        void Confirm(string name)
        {
            // The price is read when the player confirms, and one that can't be paid leads to the
            // recharge question with nothing sent.
            var cost = home.RenameGemCost;
            if (!home.CanRename)
                NoticeTip.Warn($"更换名称需花费{cost}元宝，您的元宝不足!\n是否充值？", "充值", Recharge);
            else if (cost < 1)
                Send(name);
            else
                NoticeTip.Warn($"更换名称需花费{cost}元宝。\n是否继续？", () => Send(name));
        }

        void Send(string name) => home.ChangeName(name, success =>
        {
            // A failure leaves the name dialog open for another try.
            if (!success)
                return;
            UI.Dialog.CloseDialog(ChangeNameDialog.ThisInfo.Type);
            TextTip.Show("更改名称成功");
            refresh();
        });

        static void Recharge()
        {
            // Closing comes first, so that it can't act on the newly opened dialog.
            UI.Dialog.CloseUI();
            DiamondDialog.Show();
        }
    }

    /// <summary>Sweeps the own home or a friend's.</summary>
    /// <param name="questionEnd">Ends the question before a sweep that costs something.</param>
    public static void Sweep(FamilyInfo family, Action refresh, string questionEnd = "")
    {
        var state = family.GetSweepState;
        var cost = family.ItemCost;
        // A lack of items is kept apart from the other refusals because it also shows the missing
        // item. That comes from cost, which must not be null in this state.
        if (state == OperateState.ItemNotEnough)
            ShowLack(cost!.Data);
        else if (state != OperateState.CanDo)
            TextTip.Show(family.GetTipByState(state));
        else if (!family.IsMy)
            family.ClearFriend(OnFriendSwept);
        else if (!family.IsSweepCost)
            SweepOwn();
        else
            NoticeTip.Warn($"是否花费 {Colored.DarkGreen(cost!.Amount)} {cost.Data.Name}清扫仙府{questionEnd}", SweepOwn);

        void SweepOwn() => family.ClearMySelf((success, gain) =>
        {
            if (success)
                TextTip.Show($"清扫成功清洁值 {Colored.Green($"+{gain}")}");
            refresh();
        });

        void OnFriendSwept(bool success, List<ItemAmount>? rewards)
        {
            HomeSilkbagDialog.ShowFirst(rewards);
            refresh();
        }
    }
}
