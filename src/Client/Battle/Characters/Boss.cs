namespace Game;

/// <summary>Marks an elite or nightmare enemy, which is immune to control.</summary>
public class Boss : CharacterCom
{
    /// <summary>The living bosses.</summary>
    public static readonly List<Boss> bossList = [];
    public static Action? OnBossComAdd;

    /// <summary>
    /// How large one is shown who leads demons of his size, and a great one. The view comes nearer to one whom a single hero fights, and in a low picture,
    /// which he fills from his feet to his horns, the heroes are the larger the smaller he is.
    /// </summary>
    const float Leading = 1.15f, GreatInDuel = 1.55f;
    static float Great => App.Television ? 1.62f : 1.9f;

    /// <summary>What makes a dangerous one of any demon: eyes that glow under angry brows, fangs, and a roar when he wins. What he wears tells his realm.</summary>
    const string Dread = BossRage.Glare + " mouth=fang blush=0 manner=roar";

    public Enemy? EnmeyCom;

    protected override void OnCreated()
    {
        base.OnCreated();
        var greatness = GameManager.ins && GameManager.ins.gameModeBase is { } mode ? mode.Greatness : 1;
        if (characterRenderer.BodyScale is var body && body && characterState.heroInfo!.Data.ID is > 9000 and var model)
        {
            // The masters of the isles are giants by themselves. In a low picture, heroes would be tiny beside them.
            var isMaster = model <= 9018;
            body.LocalScale = Vector3.One * (!isMaster ? Maths.Blend(Leading, Party.Heroes(alive: true).Count == 1 ? GreatInDuel : Great, greatness) : App.Television ? 1 : 1.25f);
            if (!isMaster && characterRenderer.MainRenderer is Figure figure)
            {
                // A small demon grows, or he would not stand out among the heroes.
                var look = figure.Look!;
                figure.Look = Dress(look, greatness < 1 || look.Text("hat") is "horns" or "oxhorns" ? "" : $" horns={RealmOf(look)}");
                Object.Add<Pennants>();
            }
        }
        if (greatness == 1)
            BecomeGreat();
        characterHealth.doDeath += _ => bossList.Remove(this);
        bossList.Add(this);
        BuffImmunityControl.ImmunityControl(this, -1, "", 0);
    }

    static string RealmOf(Look look) => look.Text("realm") ?? "night";

    /// <summary>The look of a demon who leads others.</summary>
    /// <param name="more">What else he wears.</param>
    internal static Look Dress(Look look, string more) =>
        look.With($"{Dread} fur={RealmOf(look)} banners={RealmOf(look)}{(look.Height < 1.1f ? " h=1.1" : "")}{more}{look.AsLeader}");

    void BecomeGreat()
    {
        characterRenderer.StandOut();
        if (characterRenderer.MainRenderer is Figure)
            Object.Add<BossRage>();
    }

    protected override void OnDestroyed() => bossList.Remove(this);
}
