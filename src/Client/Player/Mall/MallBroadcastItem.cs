/*
 * Fills one of two layouts, chosen by the lottery's type, with a name and an amount. A list passes
 * its data through OnSetItemData, while a lone line gets SetData directly and then InvokeDestroy,
 * which removes it after LifeTime.
 */
namespace GameUI;

/// <summary>One line of a lottery's news, in a list or alone in a <see cref="MallNotice"/>.</summary>
public sealed class MallBroadcastItem : BaseLoopListItem
{
    const float LifeTime = 3;

    public SceneObject goLuckyCat;
    public SceneObject goLuckyOne;
    public Text txtLuckyCatName;
    public Text txtLuckyCatAmount;
    public Text txtLuckyOneName;
    public Text txtLuckyOneAmount;

    public override void OnSetItemData(int index, object? obj)
    {
        base.OnSetItemData(index, obj);
        if (obj is MallBroadcast info)
            SetData(info.type, info.nickname, info.amount);
        else
            Log.Error("Mall Package Info Item is Null!");
    }

    public void SetData(MallType type, string name, int amount)
    {
        // Other types have no layout, so the line keeps what it showed before.
        if (type is not (MallType.LuckyCat or MallType.One))
            return;
        goLuckyCat.Active = type == MallType.LuckyCat;
        goLuckyOne.Active = type == MallType.One;
        // Both layouts get the texts, though only one is visible.
        txtLuckyCatName.Value = txtLuckyOneName.Value = name;
        txtLuckyCatAmount.Value = txtLuckyOneAmount.Value = $"{amount}";
    }

    public void InvokeDestroy() => Object.Destroy(LifeTime);
}
