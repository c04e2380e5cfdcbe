using GameClient;
using GameUI;

namespace Desktop.Tour;

/// <summary>A fight on every isle, at its first stage and before the landmark of its last stage.</summary>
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

    static void ShowFight(Guide guide, int stage, string picture)
    {
        Client.Campaign[stage]!.StartGame(null);
        Campaign.AwaitStage(guide, stage);
        Campaign.AwaitWave(guide);
        guide.Picture(picture);
    }
}
