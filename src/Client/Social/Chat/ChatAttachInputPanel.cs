/*
 * Slides open and shut with a height tween, and only the end of a slide settles whether the panel
 * counts as open. The emoji, equipment and hero tabs share one grid: ShowGrid refills it and hooks
 * its cells to Send, which builds a message and hands it to the chat input above. The trumpet tab
 * hides that grid behind a form of its own and sends through the trumpet module. Guild invitations
 * go through Send too, after a waiting time.
 */
using System.Collections;

namespace GameUI;

/// <summary>The panel under the chat input. An emoji, a piece of equipment or a hero chosen there is sent at once as a message of its own.</summary>
public sealed class ChatAttachInputPanel : Component
{
    /// <summary>The frame of an equipment cell reaches beyond the cell.</summary>
    const float FrameRoom = 16;

    public LoopListContent lpcItems;
    public ToggleGroup togButtons;
    public Toggle togEmoji;
    public Toggle togTrumpet;
    public Button btnGuildInvite;
    public TweenHeight twpAnimator;

    /// <summary>Makes room for the panel where it opens beside the chat.</summary>
    public TweenWidth? room;
    public SceneObject goTrumepetSetting;
    public TrumpetSetting trumpetSetting;

    /// <summary>
    /// Keeps its old value during a slide; OnSlid updates it at the end, and Reset clears it at
    /// once.
    /// </summary>
    public bool IsOpen { get; private set; }
    public bool isPlaying { get; set; }

    /// <summary>The text of a trumpet stays in its field, and no cover waits for the answer, so the player could pay for it twice.</summary>
    bool isBlowing;

    ChatInputFiled inputFiled => Object.GetAbove<ChatInputFiled>(hidden: true)!;
    SceneObject GridArea => lpcItems.Place.Parent!.Object;

    bool CanInvite => inputFiled.IsWorld && Client.Me.Guild is { IsOfficer: true };

    protected override void OnCreated() => twpAnimator.Finished.Add(OnSlid);

    public void Open()
    {
        Object.Active = true;
        FitToPage();
        Slide(open: true);
    }

    /// <summary>
    /// The object stays active while the panel slides shut; OnSlid switches it off afterwards.
    /// </summary>
    public void Close() => Slide(open: false);

    /// <summary>Trumpets and invitations belong to the world page.</summary>
    internal void FitToPage()
    {
        btnGuildInvite.Object.Active = CanInvite;
        if (!inputFiled.IsWorld && togTrumpet.On)
            togEmoji.On = true;
        togTrumpet.Object.Active = inputFiled.IsWorld;
    }

    void Slide(bool open)
    {
        isPlaying = true;
        twpAnimator.Play(open);
        if (room)
            room.Play(open);
    }

    void OnSlid()
    {
        isPlaying = false;
        IsOpen = Object.Active = twpAnimator.IsForward;
        // A tab chosen earlier stays chosen when the panel opens again; emoji is only the
        // fallback.
        if (IsOpen && !togButtons.AnyOn)
            togEmoji.On = true;
    }

    /// <summary>
    /// Folds the panel without a slide, so it sets by hand the state that OnSlid would otherwise
    /// leave.
    /// </summary>
    public void Reset()
    {
        IsOpen = isPlaying = false;
        twpAnimator.Reset();
        twpAnimator.Active = Object.Active = false;
        if (!room)
            return;
        room.Reset();
        room.Active = false;
    }

    /// <summary>
    /// A call with false needs no work, because the tab that takes over refills or hides the grid
    /// itself.
    /// </summary>
    public void OnClickEmoji(bool isShow)
    {
        if (isShow)
            ShowGrid<EmojiItem>(ListItemName.EmojiItem, new(120, 120), 7, Client.Emoji.AllHaveEmojis,
                cell => cell.OnClick = emoji => Send(msg => msg.AddEmojiInfo(emoji)));
    }

    public void OnClickEquip(bool isShow)
    {
        // The hook reads cell.info at the click, so the message carries what the cell holds at
        // that moment.
        if (isShow)
            ShowGrid<EquipItem>(ListItemName.EquipItem, new(170, 200), 5, Client.Equip.GetEquipLVList(int.MaxValue),
                cell => cell.SetSelectEven((_, _) => Send(msg => msg.AddEquipInfo(cell.info!))));
    }

    public void OnClickHero(bool isShow)
    {
        if (isShow)
            ShowGrid<HeroSendItem>(ListItemName.HeroSendItem, new(170, 200), 5, Client.Me.GetMyHeros(),
                cell => cell.HeroSimplyItem.OnClick = card => Send(msg => msg.AddHeroInfo(card.info!)));
    }

    void ShowGrid<T>(ListItemName item, Vector2 cellSize, int perRow, IList entries, Action<T> hook)
    {
        // The trumpet tab may have switched the grid off.
        GridArea.Active = true;
        lpcItems.ClearData();
        lpcItems.item = item;
        lpcItems.cellWidth = cellSize.X;
        lpcItems.cellHeight = cellSize.Y;
        lpcItems.rowCount = perRow;
        lpcItems.offset = item == ListItemName.EquipItem ? -FrameRoom : 0;
        lpcItems.setData(entries, () =>
        {
            foreach (var cell in lpcItems.GetItemList().OfType<T>())
                hook(cell);
        });
    }

    void Send(Action<ChatMsg> attach)
    {
        if (!ChatInputFiled.MaySpeak())
            return;
        var msg = new ChatMsg();
        attach(msg);
        inputFiled.Send(msg);
    }

    public void OnClickTrumpet(bool isShow)
    {
        if (isShow && !FuncLock.Pass(Client.Chat.GetTrumpetFunc(), isSilent: true))
        {
            togEmoji.On = true;
            return;
        }
        // Unlike the grid tabs, this one must act on false as well, or its form would stay over
        // the next tab's grid.
        togTrumpet.On = goTrumepetSetting.Active = isShow;
        if (!isShow)
            return;
        lpcItems.ClearData();
        GridArea.Active = false;
    }

    public void OnSendTrumpet() => trumpetSetting.OnSendClick((isValid, type, content, sendTimes) =>
    {
        if (isBlowing || !isValid || !inputFiled.IsWorld || !ChatInputFiled.MaySpeak() || !inputFiled.CheckInterval())
            return;
        // Set before the request and cleared by its answer whether or not it succeeded, so a
        // failed trumpet can be tried again.
        isBlowing = true;
        Greetings.GuardPresses(); // The answer may come between the two presses of a double click.
        Client.Chat.Trumpet.AddMsg(type, PlayerText.WithoutBreaks(content), sendTimes, _ => isBlowing = false);
    });

    public void OnClickGuildInvite()
    {
        // Tested again at the click, since the player may have lost his rank or guild after the
        // button was shown; the message below needs the guild.
        if (!CanInvite)
            return;
        // With an interval of 60, an invitation made 45 seconds ago leaves 15 to wait; zero or
        // less lets the next one through.
        var wait = Client.Chat.PublicChat.lastInvite + Client.System.GetMiscValue<long>("Guild.InviteTimeInteval") - Client.System.NowTimeStamp;
        if (wait > 0)
        {
            TextTip.Show($"请{wait}秒之后再发送邀请");
            return;
        }
        Send(msg =>
        {
            msg.Type = ChatMsgType.GuildInvite;
            msg.Msg = Client.Me.Guild!.Invition;
        });
    }
}
