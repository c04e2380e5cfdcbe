namespace GameUI;

/// <summary>Shows a red dot exactly while its mark is lit. Its owner binds the mark each time it is shown.</summary>
public sealed class CommonRedPoint : Component
{
    public SceneObject? goRedPoint;
    public Image? sprRedPoint;
    public PotSprite? rendRedPoint;

    /// <summary>Plays while the dot shows.</summary>
    public TweenTurn? twnRotation;

    NotifyMark? mark;
    bool hasAdd;
    Vector3 originRotation;

    protected override void OnEnabled()
    {
        originRotation = Place.Angles;
        if (mark is null)
            SetRedPoint(false);
        else if (!hasAdd)
            Listen(mark);
    }

    protected override void OnDisabled()
    {
        StopListening();
        mark = null;
    }

    /// <summary>Binds the dot to a mark. With null the dot is hidden.</summary>
    public void SetData(NotifyMark? mark)
    {
        StopListening();
        this.mark = mark;
        if (mark is null)
            SetRedPoint(false);
        else
            Listen(mark);
    }

    void Listen(NotifyMark mark)
    {
        hasAdd = true;
        mark.OnChange += SetRedPoint;
    }

    void StopListening()
    {
        if (hasAdd)
            mark!.OnChange -= SetRedPoint;
        hasAdd = false;
    }

    public void SetRedPoint(bool isShow)
    {
        if (goRedPoint)
            goRedPoint.Active = isShow;
        if (sprRedPoint)
            sprRedPoint.Object.Active = isShow;
        if (rendRedPoint)
            rendRedPoint.Object.Active = isShow;
        if (!twnRotation)
            return;
        if (isShow)
        {
            twnRotation.Play();
            return;
        }
        twnRotation.Active = false;
        twnRotation.Place.Angles = originRotation;
    }
}
