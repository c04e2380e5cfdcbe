/*
 * Moves a reward from where it lies to its target and derives its fading, growing and light from
 * the share of the way done. SetData starts the flight at once, while a startTime of 0 or more
 * starts it after a countdown. OnFrame then calls Fly until the whole way is done. Shortly before
 * that, onDone gets the next index, so that a caller can let rewards follow one another.
 */
namespace GameUI;

/// <summary>A reward that flies out of a chest. On its way it fades in, grows and lights up in the colour of its grade.</summary>
public sealed class ChestGoodsItem : Component, IPointerClick
{
    const float HookDelay = .01f;
    const float SmoothTime = .1f;
    const float MaxSpeed = 1000000;

    public CommonItemIcon itemIcon;
    public Text labName;
    public Group canvasGroup;
    public Vector3 iniScale;
    public Image sprLight;
    public SceneObject goStar;

    /// <summary>Seconds until the flight starts by itself; -1 leaves the start to <see cref="SetData"/>.</summary>
    public float startTime = -1;

    Vector3 targetLocalPos;
    Vector3 iniLocalPos;
    Vector3 v3Speed;
    bool isShowName;
    /// <summary>
    /// True until the arrival has been told, so that onDone runs once for each SetData.
    /// </summary>
    bool isFirest;
    bool startTween;
    bool hasShowLight;
    int index = -1;
    Action<int>? onDone;

    public RewardItemInfo? info { get; private set; }

    /// <param name="_onDone">Gets the next index when this reward has arrived.</param>
    public void SetData(RewardItemInfo _data, int _index, Vector3 _iniLocalPos, Vector3 _targetLocalPos, Action<int>? _onDone, bool isShowName)
    {
        targetLocalPos = _targetLocalPos;
        // Serves only to measure progress. The item isn't moved there, so the caller has to place
        // it.
        iniLocalPos = _iniLocalPos;
        SetItemData(_data);
        index = _index;
        onDone = _onDone;
        this.isShowName = isShowName;
        isFirest = true;
        startTween = true;
    }

    public void SetItemData(RewardItemInfo? _info)
    {
        if (_info == null)
            return;
        if (_info.Data == null)
        {
            Log.Error("*********data.Data为空*******");
            return;
        }
        info = _info;
        // The reward's OnUIGet is called shortly after the data is set, and doesn't wait for the
        // arrival.
        CallLater(OnGetItem, HookDelay);
        labName.Value = info.Data.Name;
        itemIcon.SetItemIconData(info.Data, info.Data.ItemType == ItemType.RewardHero ? null : info.Amount, "");
    }

    public void OnGetItem() => info?.OnUIGet();

    protected override void OnFrame()
    {
        if (startTime >= 0)
        {
            startTime -= Time.Delta;
            // Below 0 the countdown ends, as the check above no longer passes, but startTween
            // stays set.
            startTween |= startTime < 0;
        }
        if (startTween)
            Fly();
    }

    void Fly()
    {
        Place.LocalPosition = Maths.Smooth(Place.LocalPosition, targetLocalPos, ref v3Speed, SmoothTime, MaxSpeed, Time.RealDelta);
        var way = iniLocalPos.Y - targetLocalPos.Y;
        // Only the height counts: from Y 100 to 300, way is -200, and at Y 150 progress is -50 /
        // -200 = .25. Equal heights count as arrived, which avoids a division by zero.
        var progress = way == 0 ? 1 : (iniLocalPos.Y - Place.LocalPosition.Y) / way;
        canvasGroup.Alpha = progress;
        // Grows from iniScale to full size: a start of .2 gives .6 at half the way.
        canvasGroup.Place.LocalScale = iniScale + (Vector3.One - iniScale) * progress;
        if (progress > .5f && !hasShowLight)
            ShowLight();
        // The smoothed movement slows down near its target, so .99 already counts as arrival and
        // the next reward needn't wait for the rest.
        if (progress > .99f && isFirest)
        {
            isFirest = false;
            labName.Object.Active = isShowName;
            onDone?.Invoke(index + 1);
        }
        if (progress >= 1)
            startTween = false;
    }

    void ShowLight()
    {
        hasShowLight = true;
        AudioController.Instance.PlayUISfx(AudioName.Audio_Get_Item);
        // Other grades, or no info, give null: the sound has been played, but light and star stay
        // as they are.
        Color32? light = info?.Data.Grade switch
        {
            3 => new(0, 255, 255),
            4 => new(255, 128, 255),
            5 => new(255, 168, 0),
            _ => null,
        };
        if (light is not { } color)
            return;
        sprLight.Color = color;
        sprLight.Object.Active = true;
        goStar.Active = true;
    }

    public void OnPointerClick(PointerEvent e)
    {
        if (info is { Data.ItemType: not ItemType.RewardEquip })
            ItemInfoTipDialog.Show(info.Data);
    }
}
