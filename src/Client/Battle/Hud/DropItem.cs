using GameUI;

namespace Game;

/// <summary>The icon that pops out of a fallen enemy, bounces and flies into the bag of the battle screen.</summary>
public class DropItem : Component, IPointerClick
{
    public Image[] sprInfos = [];

    /// <summary>The seconds of the bounce; its curves run over them from 0 to 1.</summary>
    public float dropTime = 1;
    public Curve dropXCurve = new();
    public Curve dropYCurve = new();
    public Curve dropScaleCurve = new();

    /// <summary>The seconds of the flight; its curves run over them from 0 to 1.</summary>
    public float collectTime = 1;
    public Curve collectTCurve = new();
    public Curve collectScaleCurve = new();

    float timer;
    float totalTime;
    float randomXSpeed;
    float originX;
    float originY;
    float yFinalPosRandom;
    bool collect;
    Vector3 dropOverPos;

    /// <summary>Shows one icon for each entry, whatever its item.</summary>
    public static void ShowDropItem(List<ItemData> itemDatas, Vector3 screenPos)
    {
        SceneObject? template = GameObjectManager.Ins.dropItemPrefab;
        if (!template)
            return;
        for (var i = 0; i < itemDatas.Count; i++)
        {
            var icon = Pool.SpawnHUD(template, UI.HUD.Place);
            icon.Place.LocalScale = Vector3.One;
            icon.Place.Position = MainUICamera.instance.UICamera.ScreenToWorld(screenPos) with { Z = 0 };
            icon.Get<DropItem>()!.Reset(1 - itemDatas.Count + i);
        }
    }

    public void Reset(float xSpeed)
    {
        collect = false;
        randomXSpeed = xSpeed;
        timer = 0;
        totalTime = dropTime + collectTime;
        originX = Place.Position.X;
        originY = Place.Position.Y;
        yFinalPosRandom = RandomStream.Looks.Range(.3f, 1.3f);
    }

    public void OnPointerClick(PointerEvent e) => timer = Math.Max(timer, dropTime);

    protected override void OnFrame()
    {
        timer += Time.Delta;
        if (timer < dropTime)
            Bounce(timer / dropTime);
        else
            Fly((timer - dropTime) / collectTime);
        if (timer < totalTime)
            return;
        Pool.ReleaseHUD(Object);
        GameModeBase.gameUIInterface?.GetPackage();
    }

    void Bounce(float part)
    {
        Place.Position = new(originX + randomXSpeed * dropXCurve.At(part), originY + dropYCurve.At(part) * yFinalPosRandom, Place.Position.Z);
        Place.LocalScale = Vector3.One * dropScaleCurve.At(part);
    }

    void Fly(float part)
    {
        if (!collect)
            dropOverPos = Place.Position;
        collect = true;
        Place.Position = Maths.Blend(dropOverPos, PackageIcon.pos, collectTCurve.At(part));
        Place.LocalScale = Vector3.One * collectScaleCurve.At(part);
    }
}
