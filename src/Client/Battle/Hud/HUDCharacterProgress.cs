namespace Game;

/// <summary>A life bar that can also show its fighter's nickname and kills.</summary>
public class HUDCharacterProgress : HUDProgressBase
{
    public Text NickNameLabel;
    public Text KillCountLable;

    /// <summary>Darkens what is behind a name over a bright scene. It goes with the name as soon as one has read that, and leaves the view to the fight.</summary>
    public Image? Plate;
    public Group? Named;

    /// <summary>Seconds for which a name on a plate is seen, and in which it fades.</summary>
    const float Reading = 2.6f, Fading = .4f;
    float read;

    public override void Watch(CharacterHealth? health)
    {
        if (health != characterHealth)
            NickNameLabel.Object.Active = KillCountLable.Object.Active = false;
        if (Plate)
            Plate.Object.Active = NickNameLabel.Object.Active;
        base.Watch(health);
    }

    public override void ChangeProgressColor(Color color)
    {
        base.ChangeProgressColor(color);
        NickNameLabel.Color = Maths.Blend(color, Color.White, .62f);
    }

    public void InitName(string name)
    {
        NickNameLabel.Value = name;
        NickNameLabel.Object.Active = true;
        if (!Plate)
            return;
        const float padding = 48;
        read = 0;
        Plate.Object.Active = true;
        Plate.Object.Rect!.Size = new(NickNameLabel.PreferredWidth + padding, Plate.Object.Rect.Height);
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (Plate && Plate.Object.Active)
            ReadName();
        if (followTargetCom) // The names of duellists who leap stay below the controls above a wide picture.
            followTargetCom.Ceiling = App.Television && NickNameLabel.Object.Active ? HUDSpace.TextCeiling - Top / App.Height : float.PositiveInfinity;
    }

    void ReadName()
    {
        read += Time.Delta;
        Named!.Alpha = Maths.Clamp01((Reading + Fading - read) / Fading);
        if (read > Reading + Fading)
            Plate!.Object.Active = NickNameLabel.Object.Active = false;
    }

    protected override Rect WithName(Rect bar)
    {
        if (!NickNameLabel.Object.Active)
            return bar;
        var width = Math.Max(bar.Width, NickNameLabel.PreferredWidth);
        var top = NickNameLabel.Place.LocalPosition.Y + NickNameLabel.Object.Rect!.Height / 2;
        var kills = KillCountLable.Object.Active ? KillCountLable.PreferredWidth + 8 : 0;
        return new(bar.Center.X - width / 2, bar.Y, width + kills, bar.Height / 2 + top);
    }

    public void SetKillCount(int killCount)
    {
        KillCountLable.Object.Active = killCount >= 1;
        KillCountLable.Value = $"{killCount}杀";
    }
}
