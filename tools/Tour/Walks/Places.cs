using GameClient;

namespace Tour;

/// <summary>A fight on every isle, at its first stage and before the landmark of its last one. The other fields are seen on the walks of their features.</summary>
sealed class Places : IFeature
{
    const int FirstStage = 1001, StagesOfIsle = 10, Isles = 8;

    public void Walk(Guide guide)
    {
        guide.OnServer(player => player.State["Campaign"]!["ClearLevel"] = FirstStage + Isles * StagesOfIsle - 1);
        guide.Tap("adventure");
        for (var isle = 0; isle < Isles; isle++)
        {
            var first = FirstStage + isle * StagesOfIsle;
            ShowFight(guide, first, $"{isle + 1}");
            ShowFight(guide, first + StagesOfIsle - 1, $"{isle + 1}End");
        }
    }

    /// <summary>Expects that the present fight takes place on the field of this plan.</summary>
    internal static void ExpectField(Guide guide, string plan) => guide.ExpectEqual(plan, Scenes.Find<Field>()!.Plan);

    static void ShowFight(Guide guide, int stage, string picture)
    {
        Client.Campaign[stage]!.StartGame(null);
        Campaign.AwaitStage(guide, stage);
        Campaign.AwaitWave(guide);
        guide.Picture(picture);
    }
}
