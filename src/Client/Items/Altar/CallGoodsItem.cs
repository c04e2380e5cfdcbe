/*
 * Shows one drawn reward, which reaches it in two ways. CallItemDialog calls SetData for results
 * that are revealed in turn: the scale tween plays, its end lights the icon, and onDone moves the
 * chain on. A list fills it through OnSetItemData, without tween or callback. Both lead to
 * SetItemData, which stores the reward that the light, the click and OnUIGet use later.
 */
namespace GameUI;

/// <summary>One result of a draw. It pops in and lights up in the colour of its grade.</summary>
public sealed class CallGoodsItem : BaseLoopListItem, IPointerClick
{
    const float HookDelay = .01f;

    public CommonItemIcon itemIcon;
    public Tween twnScale;
    public Image sprLight;
    public SceneObject goStar;
    public SceneObject starBK;

    int index = -1;
    Action<int>? onDone;

    public RewardItemInfo? info { get; private set; }

    /// <param name="onDone">Gets the next index when this result has lit up.</param>
    public void SetData(RewardItemInfo data, int index, Action<int>? onDone, bool isShowName)
    {
        SetItemData(data);
        this.index = index;
        this.onDone = onDone;
        if (itemIcon.labName)
            itemIcon.labName.Object.Active = isShowName;
        // Removed first, so that a second SetData on the same item does not register the handler
        // twice and advance the chain twice.
        twnScale.Finished.Remove(OnTweenEnd);
        twnScale.Finished.Add(OnTweenEnd);
        twnScale.Reset();
        twnScale.Play();
    }

    public override void OnSetItemData(int index, object? obj)
    {
        base.OnSetItemData(index, obj);
        // Skipping a reward that is already shown keeps OnUIGet from being scheduled for it again.
        if (obj != info)
            SetItemData(obj as RewardItemInfo);
    }

    public void SetItemData(RewardItemInfo? info)
    {
        if (info == null)
            return;
        if (info.Data == null)
        {
            Log.Error("召唤获得物品为空！");
            return;
        }
        this.info = info;
        var isHero = info.Data.ItemType == ItemType.RewardHero;
        itemIcon.SetItemIconData(info.Data, isHero ? null : info.Amount, isHero ? "" : "x");
        starBK.Active = isHero;
        CallLater(OnGetItem, HookDelay);
    }

    public void OnTweenEnd()
    {
        ShowLight();
        // After result 0 the callback gets 1, and CallItemDialog reveals the reward at index 1, or
        // ends the reveal if there is none.
        onDone?.Invoke(index + 1);
    }

    public void ShowLight()
    {
        AudioController.Instance.PlayUISfx(AudioName.Audio_Get_Item);
        Color32? light = info?.Data.Grade switch
        {
            3 => new(0, 255, 255),
            4 => new(255, 128, 255),
            5 => new(255, 168, 0),
            6 => new(255, 122, 74),
            _ => null,
        };
        if (light is not { } color)
            return;
        sprLight.Color = color;
        sprLight.Object.Active = true;
        goStar.Active = !CallItemDialog.isHundred;
    }

    public void OnGetItem() => info?.OnUIGet();

    public void OnPointerClick(PointerEvent e)
    {
        if (info is { Data.ItemType: not ItemType.RewardEquip })
            ItemInfoTipDialog.Show(info.Data);
    }
}
