/*
 * Exercises the shared AudioController through its switches and its three sources: asBGM for
 * music, asGuideVoice and asCharacterVioce for voices. The tests start a piece or a voice, change
 * a switch or let time run, and then read Playing, Volume or Sound back from those sources.
 * Preferences holds the two switches as 1 or 0, and a toggle button must keep it in step with the
 * controller.
 */
using GameClient;
using GameUI;

namespace Tests;

public class AudioControllerTests : ClientTest
{
    static AudioController Audio => AudioController.Instance;

    [Fact]
    public void Both_switches_start_on_and_are_kept()
    {
        Assert.Equal((1, 1), (Preferences.GetInt("IsAudioOn"), Preferences.GetInt("IsMusicOn")));
        Assert.True(Audio.IsAudioOn && Audio.IsMusicOn);

        var slider = new SceneObject();
        var control = slider.Add<Slider>();
        // The object stays inactive until isMusic and SoundSlider are set, so activation already
        // finds them and can bring the slider to 1.
        slider.Active = false;
        var toggle = slider.Add<AudioToggleButton>();
        (toggle.isMusic, toggle.SoundSlider) = (true, control);
        slider.Active = true;
        Assert.Equal(1, control.Value);
        Pointers.Send<IPointerClick>(slider);
        Assert.Equal((0, 0, false), (control.Value, Preferences.GetInt("IsMusicOn"), Audio.IsMusicOn));
    }

    [Fact]
    public void Sounds_off_stops_voices_but_not_the_music()
    {
        List<bool> heard = [];
        Audio.OnSfxChange += heard.Add;
        Audio.PlayBGM(AudioName.Music_Menu, true);
        Audio.PlayGuideAudio("Audio_Get_Item");
        Audio.PlayCharacterAudio(AudioName.Audio_Click_Hero);
        Assert.True(Audio.asGuideVoice.Playing && Audio.asCharacterVioce.Playing);

        Audio.IsAudioOn = false;
        // Repeating the value must not add an entry: heard ends as just true, false.
        Audio.IsAudioOn = false;
        Audio.AllMute(false); // An overlay that muted the game has closed.
        Audio.PlayGuideAudio("Audio_Get_Item");
        Assert.False(Audio.asGuideVoice.Playing || Audio.asCharacterVioce.Playing);
        Assert.True(Audio.asBGM.Playing);
        Assert.Equal([true, false], heard);
    }

    [Fact]
    public void Music_turned_on_again_is_the_last_that_played()
    {
        Audio.PlayBGM(AudioName.Music_Menu, true);
        Audio.IsMusicOn = false;
        // Nothing starts while music is off, and the refused piece is not remembered, so
        // Music_Menu returns.
        Audio.PlayBGM(AudioName.Music_Arena, true);
        Assert.False(Audio.asBGM.Playing);
        Audio.IsMusicOn = true;
        Assert.True(Audio.asBGM.Playing);
        Assert.Equal("Music_Menu", Audio.asBGM.Sound!.Name);
        Assert.Throws<ArgumentException>(() => Audio.PlayBGM("nothing", true));
    }

    [Fact]
    public void A_demons_music_ends_with_his_fight_where_the_stage_names_music_that_is_not_here()
    {
        Audio.PlayBGM(AudioName.Audio_Show_Boss, true);
        // A name that PlayBGM would answer with an exception leads to Music_Menu here.
        Audio.PlayMusicOf(new() { BgMusic = "nothing" });
        Assert.Equal("Music_Menu", Audio.asBGM.Sound!.Name);
    }

    [Fact]
    public void Music_that_a_screen_has_silenced_stays_silent_when_the_player_comes_back()
    {
        Audio.PlayBGM(AudioName.Music_Menu, true);
        Audio.PauseBGM();
        // The first round begins paused and must stay silent; its ResumeBGM prepares the second,
        // in which music must play again.
        foreach (var isSilent in (bool[])[true, false])
        {
            App.Paused = true;
            Frames();
            App.Paused = false;
            Frames();
            Assert.NotEqual(isSilent, Audio.asBGM.Playing);
            Audio.ResumeBGM();
        }
    }

    [Fact]
    public void Music_fades_in_real_time_and_comes_back_loud()
    {
        Audio.PlayBGM(AudioName.Music_Menu, true);
        Time.Scale = 0;
        Audio.FadeOutBGM(2);
        Frames(60);
        // Half of the two seconds has passed, so .8 has sunk to .4 although game time stands
        // still.
        Assert.Equal(.4f, Audio.asBGM.Volume, .02);
        Frames(62);
        Assert.Equal((false, .8f), (Audio.asBGM.Playing, Audio.asBGM.Volume));
        Audio.ResumeBGM();
        Assert.True(Audio.asBGM.Playing);

        Audio.FadeOutBGM(2);
        Frames(60);
        // Reset must also end the running fade: the 90 frames that follow would otherwise carry it
        // past its end.
        Audio.Reset(); // The player signs out.
        Frames(90);
        Assert.Equal((true, .8f), (Audio.asBGM.Playing, Audio.asBGM.Volume));
    }

    [Fact]
    public void Music_makes_room_for_a_sound()
    {
        Audio.PlayBGM(AudioName.Music_Menu, true);
        var sound = Resources.Load<Sound>("Audio/Audio_Get_Reward")!;
        Audio.PlayUISfxWithPauseBgm(sound);
        Seconds(sound.Length - .1f);
        Assert.True(Audio.asBGM.Playing && Audio.asBGM.IsLowered);
        Seconds(.2f);
        Assert.False(Audio.asBGM.IsLowered);
    }
}
