namespace Game;

/// <summary>Decides who may have the stage for his great skill.</summary>
sealed class StageTurns
{
    /// <summary>Who had the stage last and lets others have it now.</summary>
    readonly List<CharacterCom> lately = [];

    /// <summary>Whether an opponent has the stage or had it last.</summary>
    bool isOpponents;
    double takenAt, endedAt = double.NegativeInfinity;

    /// <summary>
    /// The stage rests after each skill. The player's heroes don't wait for an opponent with their strongest ones: they take it from him as soon as he and his blow
    /// have been seen.
    /// </summary>
    /// <param name="isBusy">Whether somebody has the stage.</param>
    /// <param name="isLanding">Whether his blow is just seen.</param>
    public bool IsFree(CharacterCom next, CharacterSkillSlot? skill, bool isBusy, bool isLanding)
    {
        const float seen = 1, lesser = 5, patience = 2;
        var mode = GameManager.ins.gameModeBase;
        var hasWaited = mode.StageTurns == 0 || !lately.Contains(next) || Time.Now >= endedAt + mode.StageRest * patience;
        if (IsOwn(next) && isOpponents && skill is null or { IsStrongest: true })
            return hasWaited && !isLanding && Time.Now >= takenAt + seen;
        return hasWaited && !isBusy && Time.Now >= endedAt + mode.StageRest * (skill is { IsGreat: false } ? lesser : 1);
    }

    public void Take(CharacterCom caster)
    {
        (isOpponents, takenAt) = (!IsOwn(caster), Time.Now);
        lately.Remove(caster);
        lately.Insert(0, caster);
        while (lately.Count > GameManager.ins.gameModeBase.StageTurns)
            lately.RemoveAt(lately.Count - 1);
    }

    public void End() => endedAt = Time.Now;

    public static bool IsOwn(CharacterCom caster) => caster.Object.Tag == LayerManager.ins.playerTag;
}
