/*
 * Runs screen effects, covers and the time scale through simulated time and checks when each one
 * switches itself off. OnCamera builds an object tagged MainCamera with a Camera and the wanted
 * effect. A test then starts the effect through a static call or a holder, advances with Seconds
 * or Frames, and reads the effect's public values. Each check sits a little before or after the
 * moment when something should change, so the steps of time in a test add up.
 */
using Game;

namespace Tests.Battle;

public class ScreenEffectTests : BattleTest
{
    static readonly Curve rising = Curve.Linear(0, 0, 1, 1);
    static readonly Vector2 middle = new(.5f, .5f);

    static T OnCamera<T>() where T : Component => new SceneObject("camera") { Tag = "MainCamera" }.Add<Camera>().Object.Add<T>();

    [Fact]
    public void A_blur_follows_its_curve_stays_for_a_while_and_ends()
    {
        // No blur exists yet, so this start can only leave an error behind. TakeError must fetch
        // it before the real start.
        QarnRadialBlur.StartAnimation(rising, .5f, 1, null, middle);
        Assert.Contains("radial blur", TakeError());

        var blur = OnCamera<QarnRadialBlur>();
        Assert.False(blur.Active);
        QarnRadialBlur.StartAnimation(rising, .5f, 1, null, new(.1f, .1f));
        // The curve lasts .5 seconds: at .25 the strength is half, at .75 it rests at 1, and at
        // 1.05 the blur is off. The duration of 1 thus counts from the start, not from the end of
        // the curve.
        Seconds(.25f);
        Assert.Equal(.5f, blur.strength, .05f);
        Assert.Equal(middle, blur.center);
        Seconds(.5f);
        Assert.True(blur.Active);
        Assert.Equal(1, blur.strength, .001f);
        Seconds(.3f);
        Assert.False(blur.Active);
    }

    [Fact]
    public void A_shock_wave_runs_once()
    {
        var wave = OnCamera<QarnScreenExplore>();
        QarnScreenExplore.Explore(rising, middle, 1, 2);
        // Half of the one second has passed, so the range is half of 2.
        Seconds(.5f);
        Assert.Equal(1, wave.range, .05f);
        Seconds(.6f);
        Assert.False(wave.Active);
    }

    [Fact]
    public void Four_waves_run_at_once_and_a_delay_counts_twice()
    {
        var waves = OnCamera<MFExplosionPostFX>();
        var warnings = 0;
        void Count(LogLine line) => warnings += line.Text == "Out of free wave-emitter slots" ? 1 : 0;
        Log.Written += Count;
        // Five waves meet four slots, hence one warning. Only the first has a delay: .5 counted
        // twice plus 1.5 gives 2.5 seconds, which lies between the checks at 2.4 and 2.6.
        for (var i = 0; i < 5; i++)
            MFExplosionPostFX.Ins!.EmitGrenadeExplosionWave(middle, new(.3f, 20, 1.4f, 1.5f, 1, i == 0 ? .5f : 0));
        Log.Written -= Count;
        Assert.Equal(1, warnings);

        Seconds(2.4f);
        Assert.True(waves.Active);
        Seconds(.2f);
        Assert.False(waves.Active);
    }

    [Fact]
    public void Weak_machines_go_without()
    {
        var effect = OnCamera<QarnLuminance>();
        Assert.True(effect.Active);
        effect.Active = false;
        effect.enableDeviceScore = 101;
        // The demanded score takes effect when the effect is switched on again, and 101 makes it
        // switch itself off at once.
        effect.Active = true;
        Assert.False(effect.Active);
    }

    [Fact]
    public void Defeat_takes_the_colours_for_good_and_a_tint_ends()
    {
        var effect = OnCamera<QarnLuminance>();
        new SceneObject("holder").Add<QarnLuminanceHolder>().StartAnim(Curve.Linear(0, 1, 1, .2f), 1, false);
        Seconds(1.1f);
        Assert.True(effect.Active);
        Assert.Equal(.2f, effect.saturation, .001f);

        // The holder stays inactive until it has its effect, because waking it is what switches
        // the tint off.
        var holder = new SceneObject("tint") { Active = false }.Add<QarnScreenColorMultiHolder>();
        var tint = holder.multiEffectCom = OnCamera<QarnScreenColorMulti>();
        holder.Object.Active = true;
        Assert.False(tint.Active);
        var red = new Gradient { Colors = { (0, new(1, 0, 0)) } };
        // With .6 as the last argument the tint outlasts its gradient of .5 seconds and is still
        // on after .6. With -1 it is gone by then.
        holder.StartAnim(.5f, red, .6f);
        Seconds(.3f);
        Assert.Equal(new Color(1, 0, 0), tint.color);
        Seconds(.3f);
        Assert.True(tint.Active);
        holder.StartAnim(.5f, red, -1);
        Seconds(.6f);
        Assert.False(tint.Active);
    }

    [Fact]
    public void Scripts_cover_the_screen_until_they_uncover_it()
    {
        var cover = new SceneObject("cover").Add<ScreenFade>();
        Assert.False(cover.Active);
        GameLuaInterface.FadeOut(.5f);
        Seconds(2);
        Assert.True(cover.Active);
        GameLuaInterface.FadeIn(.5f);
        Seconds(.6f);
        Assert.False(cover.Active);
    }

    [Fact]
    public void The_view_appears_and_time_speeds_up_again()
    {
        var fade = new SceneObject("fade") { Active = false }.Add<MainUICameraFade>();
        var cover = fade.blackBK = new SceneObject("cover").Add<PotSprite>();
        fade.Object.Active = true;
        Assert.False(cover.Active);
        fade.FadeIn(Color.Black, 1.5f);
        Assert.Equal(Color.Black, cover.Color);
        Seconds(.75f);
        Assert.Equal(.5f, cover.Color.A, .05f);
        Seconds(.8f);
        Assert.False(cover.Active);

        new SceneObject("time").Add<TimeScaleTween>();
        GameManager.ins.IsShow = true;
        TimeScaleTween.StartAnimation(Curve.Linear(0, .2f, 1, .2f), .1f);
        // The curve is flat at .2, so the return to 1 can only come from the end of the animation.
        Frames(2);
        Assert.Equal(.2f, Time.Scale);
        Frames(40);
        Assert.Equal(1, Time.Scale);
    }
}
