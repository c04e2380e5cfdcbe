namespace GameUI;

/// <summary>One message of a chat page: on the player's side, on the other side, or as a system line.</summary>
public sealed class ChatItem : Component
{
    const int Mine = 0;
    const int Other = 1;

    public List<CommonPlayerIcon> icon = [];
    public SceneObject widMe;
    public SceneObject widOther;
    public SceneObject widSystem;
    public Text labMyName;
    public Text labOtherName;

    /// <summary>The texts of the own, the other and the system layout. A card takes the place of its layout's text.</summary>
    public List<Text> labContent = [];
    public List<ChatOtherButton> btnInfo = [];

    /// <summary>The bubbles.</summary>
    public Image fitMe;
    public Image fitOther;

    SceneObject? extGo;

    public ChatMsg? chatMsg { get; private set; }

    protected override void OnEnabled() => Client.EventMgr.Listen(this, OnPromotion, EventEnum.Office_Promotion);

    void OnPromotion(EventEnum type, object[] args) => RefreshPlayerInfo();

    public void SetData(TrumpetMsg msg) => SetData(new ChatMsg(msg));

    /// <summary>A card that shows the same message already stays, and so does the focus on it.</summary>
    public void SetData(ChatMsg msg)
    {
        var isShown = chatMsg?.IsSame(msg) ?? false;
        chatMsg = msg;
        var isMine = msg.Player is { IsMe: true };
        if (isMine)
            msg.Player = Client.Me;
        RefreshPlayerInfo();
        RefreshData();
        if (isShown)
            return;
        widSystem.Active = msg.Type == ChatMsgType.System;
        widMe.Active = !widSystem.Active && isMine;
        widOther.Active = !widSystem.Active && !isMine;

        if (extGo)
            extGo.DestroyNow();
        extGo = widSystem.Active ? null : MakeCard(msg.Link, labContent[isMine ? Mine : Other].Place.Parent!);
        foreach (var label in labContent)
        {
            label.Object.Active = !extGo;
            label.Value = PlayerText.Plain(msg.Msg);
        }
        fitMe.Active = fitOther.Active = msg.Link?.oInfo is not TrumpetMsg;
    }

    /// <summary>Returns null when there is no link or it can't be shown.</summary>
    static SceneObject? MakeCard(ChatHrefInfo? link, Place bubble) => link?.oInfo switch
    {
        EquipInfo equip => Card<ChatEquipCard>(bubble, "ChatEquipCard", card => card.SetData(equip)),
        HeroInfo hero => Card<ChatHeroCard>(bubble, "ChatHeroCard", card => card.SetData(hero)),
        EmojiInfo { Data: not null } emoji => Card<ChatEmoji>(bubble, "ChatEmojiItem", card => card.OnSetItemData(0, emoji)),
        TrumpetMsg trumpet => Card<TrumpetMsgItem>(bubble, "TrumpetMsgItem", card => card.SetData(trumpet)),
        _ => null,
    };

    static SceneObject Card<T>(Place bubble, string template, Action<T> fill) where T : Component
    {
        var card = UI.LoadMenuAsInstance(bubble, template);
        fill(card.Get<T>()!);
        return card;
    }

    public void RefreshData()
    {
        foreach (var avatar in icon)
            avatar.SetData(chatMsg?.Player);
        foreach (var button in btnInfo)
            button.SetDate(chatMsg);
    }

    public void RefreshPlayerInfo()
    {
        if (chatMsg?.Player is { } sender)
            labMyName.Value = labOtherName.Value = PlayerText.Line(sender.GetNickName()) + sender.GetOfficerDesc;
    }
}
