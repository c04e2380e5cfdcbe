namespace Game;

/// <summary>What makes a boss of any demon: his size, what he wears, and how he rages if he is a great one.</summary>
static class BossLook
{
    /// <summary>
    /// How large one is shown who leads demons of his size, a great one, and a master of an isle, who is a giant by himself. In a low picture, which he fills from
    /// his feet to his horns, the heroes are the larger the smaller he is.
    /// </summary>
    const float Leading = 1.15f;
    static float Great => App.Television ? 1.62f : 1.9f;
    static float Master => App.Television ? .88f : 1.08f;

    /// <summary>The masters of the isles come first among the demons of <c>HeroData.csv</c>.</summary>
    const int LastMaster = 9018;

    /// <summary>Eyes that glow under angry brows, fangs, and a roar when he wins. What he wears tells his realm.</summary>
    const string Dread = BossRage.Glare + " mouth=fang blush=0 manner=roar";

    /// <param name="greatness">From 0 for who only leads others to 1.</param>
    public static void Give(CharacterRenderer body, float greatness)
    {
        if (body.BodyScale is var size && size && body.characterState.heroInfo!.Data.ID is > 9000 and var model)
        {
            var isMaster = model <= LastMaster;
            size!.LocalScale = Vector3.One * (!isMaster ? Maths.Blend(Leading, Great, greatness) : Master);
            if (!isMaster && body.MainRenderer is Figure figure)
            {
                // A small demon grows, or he would not stand out among the heroes.
                var look = figure.Look!;
                figure.Look = Dress(look, greatness < 1 || look.Text("hat") is "horns" or "oxhorns" ? "" : $" horns={RealmOf(look)}");
                body.Object.Add<Pennants>();
            }
        }
        if (greatness < 1)
            return;
        body.StandOut();
        if (body.MainRenderer is Figure)
            body.Object.Add<BossRage>();
    }

    /// <summary>Lets somebody stand out among his wave.</summary>
    public static void GiveLeader(CharacterRenderer body)
    {
        if (body.characterState.heroInfo!.Data.ID > LastMaster && body.MainRenderer is Figure figure)
            figure.Look = Dress(figure.Look!, "");
    }

    static string RealmOf(Look look) => look.Text("realm") ?? "night";

    /// <summary>The look of a demon who leads others.</summary>
    /// <param name="more">What else he wears.</param>
    internal static Look Dress(Look look, string more) =>
        look.With($"{Dread} fur={RealmOf(look)} banners={RealmOf(look)}{(look.Height < 1.1f ? " h=1.1" : "")}{more}{look.AsLeader}");
}
