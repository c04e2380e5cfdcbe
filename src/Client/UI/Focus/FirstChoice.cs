using System.Text.RegularExpressions;
using GameUI;

namespace ZorvPlugin.Focus;

/// <summary>Judges which control of a screen a remote control starts on, where no template or earlier use has named one.</summary>
public static partial class FirstChoice
{
    /// <summary>From the last to the first choice.</summary>
    public enum Worth
    {
        /// <summary>
        /// Spends money, or gives away what the player has: <c>tag="paid"</c>, or a price on the button itself.
        /// </summary>
        Paid,

        /// <summary>A press does nothing, as on a chest that has been opened. It can't have the focus.</summary>
        Spent,
        WayOut,

        /// <summary>
        /// Rules, settings, text fields, tabs, grey buttons and pictures that only tell more: nobody has opened the screen for them. What
        /// its looks don't tell says <c>tag="aside"</c>.
        /// </summary>
        Aside,
        Plain,

        /// <summary>Its red dot says that a press brings something.</summary>
        Waiting,
        Golden,

        /// <summary>Named by its template with <c>tag="first"</c>.</summary>
        Named,
    }

    public static Worth Of(FocusItem item)
    {
        var o = item.Object;
        switch (o.Tag)
        {
            case "first": return Worth.Named;
            case "paid": return Worth.Paid;
            case "aside": return Worth.Aside;
        }
        if (HasPrice(o))
            return Worth.Paid;
        if (o.Get<IWorth>()?.Worth is { } known)
            return known;
        var plate = FocusSetup.PlateOf(o);
        if (plate.StartsWith("button-gold") || plate == "task-claim")
            return AsideWord().IsMatch(LabelOf(o)) ? Worth.Aside : Worth.Golden;
        if (o.Get<FocusCancelItem>() is { Active: true })
            return plate.StartsWith("button") && !Leaves(o) ? Worth.Plain : Worth.WayOut;
        if (item is FocusInputItem || o.Get<Toggle>() || o.Get<MainButton>() || plate.StartsWith("tab-") || plate.StartsWith("toggle-"))
            return Worth.Aside;
        if (Leaves(o))
            return Worth.WayOut;
        if (HasLitDot(o))
            return Worth.Waiting;
        return plate is "plus" or "gear" or "disc-ink" || plate.StartsWith("button-grey") || AsideWord().IsMatch(LabelOf(o)) || OnlyTells(o)
            ? Worth.Aside : Worth.Plain;
    }

    /// <summary>Whether a press takes a reward, or has taken it.</summary>
    internal static bool IsReward(FocusItem item) =>
        FocusSetup.PlateOf(item.Object) == "task-claim" || item.Object.Get<IWorth>()?.Worth is Worth.Golden or Worth.Spent;

    /// <summary>A box that the reward of a task lies in.</summary>
    internal static Worth OfChest(TaskInfo? task) => task switch
    {
        { CanGetReward: true } => Worth.Golden,
        { State: TaskState.Rewarded } => Worth.Spent,
        _ => Worth.Aside,
    };

    /// <summary>Cells of a shop only open the question, so they don't count.</summary>
    static bool HasPrice(SceneObject o) =>
        !o.Get<BaseLoopListItem>() && (o.GetBelow<ItemAmountTipItem>() || o.GetAllBelow<Text>().Exists(static text => Money().IsMatch(text.Value) || IsPrice(text)));

    static bool OnlyTells(SceneObject o) =>
        o.Get<MainTaskItem>() || o.Get<CallGoodsItem>() || o.Get<DropItemIcon>() || o.Get<CommonItemIcon>() || o.Get<CommonItemListItem>() || o.Get<RewardListItem>()
        || o.Get<BuffIcon>() || o.Get<ComboBuffIcon>() || o.Get<EnemyItemIcon>() || o.Get<CameraRotate>();

    static bool Leaves(SceneObject o) => LeavingWord().IsMatch(LabelOf(o));

    static string LabelOf(SceneObject o) => o.GetBelow<Text>()?.Value ?? "";

    /// <summary>A price is a number beside the picture of what it counts.</summary>
    static bool IsPrice(Text text)
    {
        var row = text.Place.Parent;
        if (!row || !row.Object.Get<Row>() || !Number().IsMatch(text.Value))
            return false;
        for (var i = 0; i < row.ChildCount; i++)
            if (row.Child(i).Object is var beside && beside.Active && beside.Get<Image>() is { } sign && PriceSign().IsMatch(NameOf(sign)))
                return true;
        return false;
    }

    static bool HasLitDot(SceneObject o) => o.GetAllBelow<Image>().Exists(static image => NameOf(image) == "red-dot");
    static string NameOf(Image image) => image.Sprite is var sprite && sprite ? sprite.Name : "";

    [GeneratedRegex("^(取消|返回|离开|退出|放弃|丢弃)")]
    private static partial Regex LeavingWord();

    [GeneratedRegex("换一批|刷新|重置|规则|预览|图鉴|说明|记录|排名")]
    private static partial Regex AsideWord();

    [GeneratedRegex("[0-9]元$|^元宝完成$")]
    private static partial Regex Money();

    [GeneratedRegex("^(<[^>]*>)*[1-9]")]
    private static partial Regex Number();

    [GeneratedRegex("^(Icon_|symbol-gem|symbol-coin)")]
    private static partial Regex PriceSign();
}
