/*
 * Puts one hero's model on the shared stage and turns it while the pointer is held on this view.
 * Pointer events only set the pressed state; the turning happens in OnFrame through DragTurn.
 */
namespace GameUI;

/// <summary>Shows a hero's model, which the player turns by dragging.</summary>
public class CharacterRotate : HeroModelView, IPointerDown, IPointerUp
{
    readonly DragTurn turn = new();

    public void ShowSingleHero(BaseHeroData data)
    {
        // Other views share the stage.
        var anchor = CharacterShow.Shared.characterPos;
        // The view's own model is spared, because ShowModelOf decides whether it stays.
        for (var i = 0; i < anchor.ChildCount; i++)
            if (!iCharacterUIShow || anchor.Child(i) != iCharacterUIShow.Place)
                anchor.Child(i).Object.Active = false;
        ShowModelOf(data);
    }

    public void SetPress(bool isPress) => turn.IsPress = isPress;
    public virtual void OnPointerDown(PointerEvent e) => SetPress(true);
    public virtual void OnPointerUp(PointerEvent e) => SetPress(false);

    /// <summary>
    /// A view disabled in mid-drag would otherwise still count as pressed when it returns.
    /// </summary>
    protected override void OnDisabled() => SetPress(false);

    protected override void OnFrame()
    {
        // Follow runs even when nothing is pressed, since it must see the frame in which a drag
        // starts. Instance is used because Shared would create a stage.
        if (ChooseHeroCamera.instance)
            turn.Follow(ChooseHeroCamera.instance.posHero);
        else if (CharacterShow.Instance)
            turn.Follow(CharacterShow.Instance.characterPos);
    }
}
