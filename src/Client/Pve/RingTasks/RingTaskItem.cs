/*
 * Fills the card of one ring task and offers static helpers that fill reward and item icons handed
 * in by the caller. InitInfo stores the task and draws the card from it; SetEffect and StartTask
 * then work from that stored task. StartTask passes through CheckStart, and only a task that
 * passes it gets its details dialog.
 */
namespace GameUI;

/// <summary>The card of a ring task: the symbol of its kind, framed by the grade of its best reward.</summary>
public sealed class RingTaskItem : Component
{
    const string Atlas = "UI_Atlas_Menu";

    /// <summary>From this amount on, numbers are abbreviated.</summary>
    public const int LargeAmount = 10000;

    public Image imgIcon;
    public Image imgFrame;
    public Text? txtName;
    public Text? txtKind;

    ItemEffect? effect;

    public RingTaskData? data { get; private set; }

    /// <summary>Whether the task may be started. If not, the player is told why.</summary>
    public static bool CheckStart(RingTaskData task)
    {
        // The checks run in order and stop at the first that fails, so only one reason is shown:
        // the day's limit, then the week's, then gold.
        if (Client.RingTask.IsDayUsedUp)
            TextTip.Show("今日环任务次数已达上限");
        else if (Client.RingTask.IsWeekUsedUp)
            TextTip.Show("本周环任务次数已达上限");
        else if (Client.Me.Gold.NowValue < task.GoldCost)
            UI.Interface.ShowNoGoldTip("金币不足，是否使用万宝窟？");
        else
            return true;
        return false;
    }

    public static void ShowRewards(string taskID, List<CommonItemIcon> icons)
    {
        var rewards = Client.RingTask.Rewards.GetValueOrDefault(taskID) ?? [];
        foreach (var (i, icon) in icons.Index())
        {
            // Icons beyond the last reward are hidden, and rewards beyond the last icon are left
            // out. With three icons and two rewards, the third icon goes dark.
            icon.Object.Active = i < rewards.Count;
            if (i < rewards.Count)
                icon.SetItemIconData(rewards[i].Data, rewards[i].Amount, "");
        }
    }

    /// <summary>Shows the item that a task asks for, and the owned and the needed amount. Null hides both.</summary>
    public static void ShowDevoteItem(ItemAmount? asked, CommonItemIcon icon, Text amount)
    {
        icon.Object.Active = asked != null;
        amount.Object.Active = asked is { Amount: >= 1 };
        if (asked == null)
            return;
        icon.SetItemIconData(asked.Data, null, "");
        var owned = DevoteItemDialog.Owned(asked.Data);
        amount.Value = owned >= LargeAmount ? CommonUtil.AmountText(asked.Amount) : $"{owned}/{asked.Amount}";
    }

    public void InitInfo(RingTaskData? data)
    {
        this.data = data;
        Object.Active = data != null;
        if (data == null)
            return;
        var rewards = Client.RingTask.Rewards.GetValueOrDefault(data.ID) ?? [];
        // The appended 1 keeps Max from throwing when the task has no rewards, and makes 1 the
        // lowest frame grade. Rewards of grades 2 and 4 give frame 4.
        var grade = rewards.Select(reward => reward.Data.Grade).Append(1).Max();
        imgFrame.Sprite = AtlasManager.GetSprite(Atlas, UIData.RuneStoneFrameName + grade);
        var symbol = data.TaskType switch
        {
            "DevoteItem" => "Button_Bag",
            "RingTaskTalk" => "Icon_UI_Talk",
            "PlayConquest" or "ArenaStart" => "Icon_UI_Challenge",
            "TrialsTheFirstThree" or "TrialsTheLastThree" => "Icon_UI_Trial",
            _ => null,
        };
        // Task types without a symbol of their own fall back to the icon from the task's data.
        imgIcon.Sprite = symbol != null ? AtlasManager.GetSprite(Atlas, symbol) : AtlasManager.GetSprite(data.Icon);
        if (data.IsDevoteTask)
            SetEffect();
        if (txtName)
            txtName.Value = data.Name;
        if (txtKind)
            txtKind.Value = $"{data.GetTaskTypeDesc}{data.Time / 60}分钟";
    }

    /// <summary>
    /// Needs a task in data, so InitInfo must have stored one. The effect is loaded once, under the
    /// frame, and reused; its grade is the task's, not that of the best reward.
    /// </summary>
    public void SetEffect()
    {
        if (!effect)
            effect = (ItemEffect)Object.GetOrAdd<ItemHeroEffectAutoLoad>().LoadEff(true, imgFrame.Place);
        effect.SetItemData(data!.Grade, imgIcon);
    }

    public void StartTask()
    {
        if (data != null && CheckStart(data))
            RingTaskDetailsDialog.Show(data);
    }

    public void SwapIconFramePos(bool isIconOn)
    {
        // The comparison binds before !=, so the two swap only when their present order differs
        // from the wanted one. Repeating a call changes nothing.
        if (imgIcon.Place.Index > imgFrame.Place.Index != isIconOn)
            imgIcon.Place.Swap(imgFrame.Place);
    }

    public void ChangeFrameType(ImageMode type) => imgFrame.Mode = type;
}
