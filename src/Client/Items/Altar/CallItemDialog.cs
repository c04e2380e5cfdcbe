namespace GameUI;

/// <summary>Reveals the results of a draw: up to ten one after another, more all at once in a list.</summary>
public sealed class CallItemDialog : DialogUI
{
    public const string ITEM_NAME = "UI/Dialog/Common/CallItemDialog";
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_CallItem, [UIItemName.DIALOG_BACKGROUND_NOCLICK, ITEM_NAME]) { IsNotCloseClear = true, IsNews = true };

    /// <summary>The results of a hundred-draw do not sparkle.</summary>
    public static bool isHundred { get; private set; }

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
        if (goOne.Active)
        {
            txtItemName.Value = list[0].Data.Name;
            MakeWidget(traOneItem).SetData(list[0], 0, _ => EndMakeAltarItem(), false);
        }
        else if (goMore.Active)
        {
            MakeMultAltarItem(list[0], 0);
        }
        else
        {
            loopContent.setData(list);
            EndMakeAltarItem();
        }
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
        return widget.Get<CallGoodsItem>()!;
    }

    public void EndMakeAltarItem()
    {
        isPlaying = false;
        goDown.Active = true;
        goNoClick.Active = false;
        btnAgain.Object.Active = again != null;
        if (again != null)
        {
            btnAgain.Text = again.Label;
            againCost.SetData(again.Cost);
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
