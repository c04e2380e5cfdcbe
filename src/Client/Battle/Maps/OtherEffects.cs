namespace Game;

/// <summary>Lets all effects recede that don't belong to what one is to look at: a great skill, the leading blow, or else the greatest one of the moment.</summary>
sealed class OtherEffects
{
    /// <summary>What is left of them beside a great skill, and while a great blow is seen.</summary>
    const float BesideSkill = .2f, BesideBlow = .5f;

    /// <summary>For how many seconds a great blow is seen.</summary>
    const float Moment = .5f;

    (float Weight, double At) greatest = (0, double.NegativeInfinity);
    float left = 1, opacity;

    bool IsStruck => Time.Now >= greatest.At && Time.Now - greatest.At < Moment;

    public OtherEffects(Camera camera)
    {
        camera.Drawing += _ =>
        {
            opacity = Particles.Opacity;
            if (HighLightCamera.IsTaken)
                Particles.Opacity *= HighLightCamera.IsNear ? 0 : BesideSkill;
            Particles.Crowd = HighLightCamera.IsTaken ? 1 : left;
        };
        camera.Drawn += _ => (Particles.Opacity, Particles.Crowd) = (opacity, 1);
    }

    public void Advance(Camera camera)
    {
        const float settling = .5f, receding = .12f;
        var isDuel = camera.Object.Get<BossActs>() is { IsDuel: true };
        var wanted = isDuel ? 1 : LeadingBlow.IsSeen ? 0 : IsStruck ? BesideBlow : 1; // Pale ones would look like litter.
        left = Maths.MoveTowards(left, wanted, Time.Delta / (wanted < left ? receding : settling));
    }

    /// <summary>Whether a blow is the one to look at now.</summary>
    public bool Leads(float weight)
    {
        const float least = .45f, heavier = .1f;
        if (weight < least || IsStruck && weight < greatest.Weight + heavier)
            return false;
        greatest = (weight, Time.Now);
        return true;
    }
}
