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
        QarnRadialBlur.StartAnimation(rising, .5f, 1, null, middle);
        Assert.Contains("radial blur", TakeError());

        var blur = OnCamera<QarnRadialBlur>();
        Assert.False(blur.Active);
        QarnRadialBlur.StartAnimation(rising, .5f, 1, null, new(.1f, .1f));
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

        var holder = new SceneObject("tint") { Active = false }.Add<QarnScreenColorMultiHolder>();
        var tint = holder.multiEffectCom = OnCamera<QarnScreenColorMulti>();
        holder.Object.Active = true;
        Assert.False(tint.Active);
        var red = new Gradient { Colors = { (0, new(1, 0, 0)) } };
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
        Frames(2);
        Assert.Equal(.2f, Time.Scale);
        Frames(40);
        Assert.Equal(1, Time.Scale);
    }

    [Fact]
    public void The_end_of_a_highlight_does_not_resume_a_paused_fight()
    {
        var stage = new SceneObject("stage", OnCamera<QarnLuminance>().Place) { Active = false };
        var light = stage.Add<HighLightCamera>();
        light._thisCamera = stage.Add<Camera>();
        light.duringTime = 0;
        stage.Active = true;
        Frames();
        light.HighLight(Fighter(CharacterUnion.Union_2));
        Time.Scale = 0;
        Frames(2);
        Assert.Equal(0, Time.Scale);
        Time.Scale = 1;
        Frames(2);
        Assert.False(light.highLighting);
    }

    [Fact]
    public void Only_the_skills_of_the_highlighted_caster_are_lit()
    {
        var stage = new SceneObject("stage", OnCamera<QarnLuminance>().Place) { Active = false };
        var light = stage.Add<HighLightCamera>();
        light._thisCamera = stage.Add<Camera>();
        stage.Active = true;
        Frames();
        CharacterHealth caster = Fighter(CharacterUnion.Union_2), other = Fighter(CharacterUnion.Union_2);
        SceneObject own = new("own") { Layer = 11 }, others = new("others") { Layer = 11 };
        light.HighLight(caster);
        HighLightCamera.Light(own, caster.characterState);
        HighLightCamera.Light(others, other.characterState);
        Assert.Equal((21, 11), (own.Layer, others.Layer));
        HighLightCamera.Light(own, other.characterState); // Pooled, and used again by another.
        Assert.Equal(11, own.Layer);
        HighLightCamera.Light(own, caster.characterState);
        light.StopHighLight();
        Assert.Equal(11, own.Layer);
    }

    [Fact]
    public void A_caster_grows_with_those_lit_whom_he_strikes_until_his_moment_ends()
    {
        var stage = new SceneObject("stage", OnCamera<QarnLuminance>().Place) { Active = false };
        var light = stage.Add<HighLightCamera>();
        light._thisCamera = stage.Add<Camera>();
        stage.Active = true;
        Frames();
        CharacterHealth caster = Fighter(CharacterUnion.Union_2), other = Fighter(CharacterUnion.Union_2);
        CharacterHealth struck = Fighter(CharacterUnion.Union_4), slain = Fighter(CharacterUnion.Union_4);
        static int Layer(CharacterHealth fighter) => fighter.characterRenderer.MainRenderer!.Object.Layer;
        var usual = Layer(struck);

        light.HighLight(caster);
        HighLightCamera.LightStruck(struck, other);
        Assert.Equal(usual, Layer(struck));
        HighLightCamera.LightStruck(struck, caster);
        HighLightCamera.LightStruck(slain, caster);
        Assert.Equal((21, 21), (Layer(struck), Layer(slain)));
        LayerManager.SetLayerRecursion(slain.Object, LayerManager.ins.dead);
        light.StopHighLight();
        Assert.Equal((usual, 12), (Layer(struck), Layer(slain)));
        Assert.Equal(1, caster.characterRenderer.Growth);
    }

    [Fact]
    public void The_players_heroes_take_the_stage_from_an_opponent_who_has_been_seen()
    {
        var stage = new SceneObject("stage", OnCamera<QarnLuminance>().Place) { Active = false };
        var light = stage.Add<HighLightCamera>();
        light._thisCamera = stage.Add<Camera>();
        light.Enable = light.enableEnemyEffect = GameManager.ins.IsShow = true;
        stage.Active = true;
        Frames();
        CharacterHealth own = Fighter(CharacterUnion.Union_2), opponent = Fighter(CharacterUnion.Union_4);
        own.Object.Tag = LayerManager.ins.playerTag;

        HighLightCamera.StartHighLight(opponent);
        HighLightCamera.StartHighLight(own);
        Assert.Equal((false, true), (HighLightCamera.Shows(own), HighLightCamera.Shows(opponent)));
        Frames(70);
        HighLightCamera.StartHighLight(own);
        HighLightCamera.StartHighLight(opponent);
        Assert.Equal((true, false), (HighLightCamera.Shows(own), HighLightCamera.Shows(opponent)));

        // Whoever hasn't learnt the third skill yet does so with the second.
        light.StopHighLight();
        Frames(200);
        HighLightCamera.StartHighLight(opponent);
        Frames(70);
        HighLightCamera.OnSkill(own, new() { index = 1, Owner = own.characterSkill });
        Assert.Equal((true, false), (HighLightCamera.Shows(own), HighLightCamera.Shows(opponent)));
    }

    [Fact]
    public void The_land_is_dark_until_whom_a_great_skill_strikes_has_landed_and_half_dark_for_the_next_one()
    {
        var stage = new SceneObject("stage", OnCamera<QarnScreenColorMulti>().Place) { Active = false };
        var light = stage.Add<HighLightCamera>();
        light._thisCamera = stage.Add<Camera>();
        light.Enable = GameManager.ins.IsShow = true;
        stage.Active = true;
        Frames();
        CharacterHealth caster = Fighter(CharacterUnion.Union_2), struck = Fighter(CharacterUnion.Union_4), other = Fighter(CharacterUnion.Union_4);
        static float Brightness(CharacterHealth fighter) => ((ModelRenderer)fighter.characterRenderer.MainRenderer!).Brightness;

        light.HighLight(caster);
        Seconds(.4f);
        Assert.True(HighLightCamera.HidesControls);
        Assert.InRange(QarnScreenColorMulti.instance!.Strength, .9f, 1);
        Assert.Equal((1, .8f), (Brightness(caster), Brightness(other)));
        HighLightCamera.LightStruck(struck, caster);
        Frames();
        Assert.Equal(1, Brightness(struck));
        Seconds(.5f);
        Assert.True(HighLightCamera.Leader);
        Assert.False(HighLightCamera.HidesControls);
        Assert.Equal((1, .8f), (QarnScreenColorMulti.instance.Strength, Brightness(other)));
        Seconds(1);
        Assert.False(HighLightCamera.IsTaken);

        light.HighLight(other);
        Seconds(.3f);
        Assert.False(HighLightCamera.HidesControls);
        Assert.Equal(.5f, QarnScreenColorMulti.instance.Strength);
        light.StopHighLight();
        Assert.Equal(1, Brightness(caster));
    }
}
