namespace GameUI;

/// <summary>Shows the training heroes in the water of the pond.</summary>
public sealed class PondBathers : Component
{
    /// <summary>One for each grid, with a <see cref="HeroFigure"/> below it.</summary>
    public List<SceneObject> seats = [];

    public void SetData(PracticePondInfo pond)
    {
        foreach (var (seat, grid) in seats.Zip(pond.PracticeGridInfo.Values))
        {
            seat.Active = grid.HeroInfo != null;
            if (grid.HeroInfo is { } hero)
                seat.GetBelow<HeroFigure>(hidden: true)!.Hero = hero.Data.Data.Prefab;
        }
    }
}
