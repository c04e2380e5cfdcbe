namespace Game;

/// <summary>The sound of blows where they land. Light ones are quieter, the heaviest also deeper.</summary>
sealed class BlowSound
{
    const float Medium = .4f, Heavy = .8f;

    readonly Sound? usual = UResources.Load<Sound>("Audio/skill/hit");
    readonly Sound? deep = UResources.Load<Sound>("Audio/skill/hit-heavy");

    /// <param name="weight">From 0 to 1.</param>
    public void Play(float weight)
    {
        if (AudioController.Instance is var audio && audio)
            audio.PlayGameSfx(weight < Heavy ? usual : deep, weight < Medium ? .5f : weight < Heavy ? .8f : 1);
    }
}
