using Game;

namespace GameUI;

/// <summary>The card of an emoji message; an emoji of several frames moves.</summary>
public sealed class ChatEmoji : BaseLoopListItem
{
    public Image imgEmoji;
    public TweenSpriteAnimation tweenAni;

    public override void OnSetItemData(int index, object? obj)
    {
        base.OnSetItemData(index, obj);
        if (obj is not EmojiInfo { Data: { } emoji })
            return;
        imgEmoji.Sprite = emoji.Sprite[0];
        tweenAni.Active = emoji.Frame > 1;
        tweenAni.SetFrames(emoji.Sprite);
        tweenAni.FPS = emoji.FPS;
        tweenAni.AutoPlay = tweenAni.Loop = true;
    }
}
