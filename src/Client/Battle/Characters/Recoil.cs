namespace Game;

/// <summary>Throws a figure back from a blow, the harder the longer, and lets it come back.</summary>
sealed class Recoil(Figure figure)
{
    /// <summary>The share of the way that is left after a second is e to minus this, when it is thrown and when it comes back.</summary>
    const float Throwing = 45, Returning = 9;

    const float Least = .01f;

    /// <summary>Who is farther off his feet isn't thrown again by blows that are no harder. They would hold him there.</summary>
    const float Standing = .12f;

    /// <summary>Who is struck after another reels in another way.</summary>
    static int reeling;

    Vector3 blow;
    float left;
    double staysUntil;

    /// <param name="way">The direction on the ground, no longer than 1.</param>
    /// <param name="force">1 for a hard blow.</param>
    /// <param name="stays">For how many real seconds he stays there at least.</param>
    public void Start(Vector3 way, float force, float stays = 0)
    {
        if (figure.Blow.Length > Standing && force <= blow.Length * 1.1f)
            return;
        blow = way * force;
        figure.Reeling = reeling++ & int.MaxValue;
        left = .08f + .12f * force;
        staysUntil = Time.RealNow + stays;
    }

    public void EndStay() => staysUntil = 0;

    public void Advance()
    {
        left -= Time.Delta;
        var (wanted, pace) = left > 0 || Time.RealNow < staysUntil ? (blow, Throwing) : (Vector3.Zero, Returning);
        var now = Maths.Blend(figure.Blow, wanted, 1 - MathF.Exp(-pace * Time.Delta));
        figure.Blow = left > 0 || now.Length > Least ? now : Vector3.Zero;
    }
}
