using Game;
using GameClient;
using GameUI;

namespace Desktop.Tour;

/// <summary>A fight on every isle, at its first stage and before the landmark of its last one, and on each of the other fields.</summary>
sealed class Places : IFeature
{
    const int FirstStage = 1001, StagesOfIsle = 10, Isles = 8;

    static readonly string[] otherPlans = ["arena", "glory", "conquest", "mine", "trial", "maze", "bell"];

    public void Walk(Guide guide)
    {
        guide.OnServer(player => player.State["Campaign"]!["ClearLevel"] = FirstStage + Isles * StagesOfIsle - 1);
        guide.Tap("adventure");
        guide.Tap("fold");
        for (var isle = 0; isle < Isles; isle++)
        {
            var first = FirstStage + isle * StagesOfIsle;
            ShowFight(guide, first, $"{isle + 1}");
            ShowFight(guide, first + StagesOfIsle - 1, $"{isle + 1}End");
        }
        ShowOtherFields(guide);
    }

    /// <summary>The walks of their own features lead there by taps. Here each field is laid under the idle fight, to compare them.</summary>
    static void ShowOtherFields(Guide guide)
    {
        var shown = RoadLineManager.ins.Object.GetBelow<Field>()!;
        foreach (var plan in otherPlans)
        {
            var field = new SceneObject(plan, shown.Place.Parent).Add<Field>();
            field.Plan = plan;
            field.Ring = shown.Ring;
            shown.Object.Active = false;
            shown = field;
            Campaign.AwaitWave(guide);
            guide.Picture(plan);
        }
    }

    static void ShowFight(Guide guide, int stage, string picture)
    {
        Client.Campaign[stage]!.StartGame(null);
        Campaign.AwaitStage(guide, stage);
        Campaign.AwaitWave(guide);
        guide.Picture(picture);
    }
}
