using ZorvPlugin.Focus;

namespace GameUI;

/// <summary>Reveals the results of a draw: up to ten one after another, more all at once in a list.</summary>
public sealed class CallItemDialog : DialogUI
{
    public const string ITEM_NAME = "UI/Dialog/Common/CallItemDialog";
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_CallItem, [UIItemName.DIALOG_BACKGROUND_NOCLICK, ITEM_NAME]) { IsNotCloseClear = true, IsNews = true };

    /// <summary>From the first light on the altar to the first result, with the best rank's colour in between.</summary>
    const float WakingTime = .9f;

    /// <summary>Players tap where the button of the next draw appears to skip the reveal, and must not pay with that.</summary>
    const float SkipGuard = .6f;

    static readonly Purpose<bool> hundredDraw = new(false);

    /// <summary>The results of a hundred-draw do not sparkle.</summary>
    public static bool isHundred { get => hundredDraw.Value; set => hundredDraw.Value = value; }

    public SceneObject goOne;
    public Place traOneItem;
    public Text txtItemName;
    public SceneObject goMore;

    /// <summary>Its children are the places of the results, the best place first.</summary>
    public Place traMoreItem;
    public SceneObject goHundred;
    public LoopListContent loopContent;
    public SceneObject goDown;
    public SceneObject goNoClick;
    public Tween? twnTitle;
    public Button btnAgain;
    public ItemAmountTipItem againCost;
    public RankLight rankLight;

    readonly List<SceneObject> goList = [];
    List<RewardItemInfo>? itemList;
    List<ItemAmount>? cacheItemList;
    DrawAgain? again;

    public bool isPlaying { get; private set; }

    /// <param name="cache">What did not fit into the bags.</param>
    public static void Show(List<RewardItemInfo>? list, List<ItemAmount>? cache, DrawAgain? again = null) =>
        UI.Dialog.ShowUI<CallItemDialog>(ThisInfo, dialog =>
        {
            dialog.again = again;
            dialog.SetData(list, cache);
        });

    protected override void OnEnabled()
    {
        if (isPlaying || !twnTitle)
            return;
        twnTitle.Reset();
        twnTitle.Play();
    }

    public void SetData(List<RewardItemInfo>? list, List<ItemAmount>? cache)
    {
        itemList = list;
        cacheItemList = cache;
        UpdateData();
    }

    public void UpdateData()
    {
        if (itemList is not { Count: > 0 })
            return;
        goList.ForEach(widget => widget.Destroy());
        goDown.Active = false;
        goNoClick.Active = true;
        SetItemList(itemList);
    }

    public void SetItemList(List<RewardItemInfo> list)
    {
        goList.Clear();
        isPlaying = true;
        goOne.Active = list.Count == 1;
        goHundred.Active = isHundred = list.Count > traMoreItem.ChildCount;
        goMore.Active = !goOne.Active && !goHundred.Active;
        txtItemName.Value = goOne.Active ? list[0].Data.Name : "";
        txtItemName.Object.Active = false;
        rankLight.Climb(list.Max(RankOf));
        if (goHundred.Active)
        {
            loopContent.setData(list);
            EndMakeAltarItem();
        }
        else
        {
            CallLater(ShowFirst, WakingTime);
        }
    }

    static int RankOf(RewardItemInfo reward) => (reward.OriginItem?.Data ?? reward.Data) is RewardHero { Hero: { } hero } ? hero.InitRank : 0;

    void ShowFirst()
    {
        if (itemList is [var only])
            MakeWidget(traOneItem).SetData(only, 0, _ =>
            {
                txtItemName.Object.Active = true;
                EndMakeAltarItem();
            }, false);
        else if (itemList is [var first, ..])
            MakeMultAltarItem(first, 0);
    }

    public void MakeMultAltarItem(RewardItemInfo data, int index)
    {
        var rewards = itemList!;
        var ranking = rewards.OrderByDescending(reward => reward.Data is RewardHero).ThenByDescending(reward => reward.Data.Grade).ToList();
        MakeWidget(traMoreItem.Child(ranking.IndexOf(data))).SetData(data, index, next =>
        {
            if (next < rewards.Count)
                MakeMultAltarItem(rewards[next], next);
            else
                EndMakeAltarItem();
        }, true);
    }

    CallGoodsItem MakeWidget(Place anchor)
    {
        var widget = UI.LoadMenuAsInstance(anchor, nameof(ListItemName.CallGoodsItem));
        goList.Add(widget);
        LetFocus(widget, false);
        return widget.Get<CallGoodsItem>()!;
    }

    /// <summary>The focus waits until all results are there. Otherwise it would stay on the first one instead of starting on the button.</summary>
    static void LetFocus(SceneObject widget, bool may)
    {
        if (widget.Get<FocusItem>() is { } item)
            item.Active = may;
    }

    public void EndMakeAltarItem()
    {
        isPlaying = false;
        goList.ForEach(widget => LetFocus(widget, true));
        goDown.Active = true;
        goNoClick.Active = false;
        btnAgain.Object.Active = again != null;
        if (again != null)
        {
            btnAgain.Text = again.Label;
            againCost.SetHeldData(again.Cost);
            Input.IgnorePresses(SkipGuard);
        }
        itemList = null;
        if (cacheItemList is { Count: > 0 } cache)
            CallLater(() => GetCacheItemDialog.Show(cache), 0);
    }

    public void BtnAgain()
    {
        UI.Dialog.CloseUI();
        again?.Draw();
    }

    public override void ResumeUI()
    {
        base.ResumeUI();
        // A battle clears all screens, and the dialog that is made anew afterwards has nothing to show.
        if (!isPlaying && !goDown.Active)
            UI.Dialog.CloseUI();
    }
}
