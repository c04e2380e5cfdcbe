namespace Game;

/// <summary>An effect that draws the eye and switches itself off. There is one in a scene, and it shows only once.</summary>
public class IndicateShowEffect : Component
{
    public static IndicateShowEffect? ins { get; private set; }

    public float autoDisactiveTime = 3;

    float timer;

    public static void Show()
    {
        if (!ins)
            GameObjectUtility.LoadAndIns("IndicatorShowUp");
    }

    public static void Hide()
    {
        if (ins)
            ins.Object.Active = false;
    }

    protected override void OnCreated() => ins = this;
    protected override void OnEnabled() => timer = 0;

    protected override void OnFrame()
    {
        timer += Time.Delta;
        if (timer >= autoDisactiveTime)
            Object.Active = false;
    }
}
