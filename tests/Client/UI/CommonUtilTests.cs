/*
 * Checks the text, number and settings helpers of CommonUtil against literal results. Inputs
 * mostly run through Select, so each expected list follows the order of its inputs. The settings
 * test builds on its own earlier writes, so its steps cannot be reordered.
 */
using GameClient;
using GameUI;

namespace Tests;

public class CommonUtilTests : GameTest
{
    /// <summary>
    /// Decimals are cut, not rounded: 9,999,999 gives 999.9万, and 12,345,678 keeps none.
    /// </summary>
    [Fact]
    public void Amounts_are_written_in_full_up_to_five_digits() =>
        Assert.Equal(["99,999", "10万", "12.3万", "999.9万", "1234万"],
            ((long[])[99_999, 100_000, 123_456, 9_999_999, 12_345_678]).Select(CommonUtil.AmountText));

    [Fact]
    public void Numbers_as_players_read_them()
    {
        // The suffix L picks the overload: 12345 as an int is shortened to 1万, as a long it stays
        // in full.
        Assert.Equal(["9,999", "1万", "12,345", "12万"], [
            CommonUtil.GetAbbreviatedNumber(9999), CommonUtil.GetAbbreviatedNumber(12345),
            CommonUtil.GetAbbreviatedNumber(12345L), CommonUtil.GetAbbreviatedNumber(123456L)]);
        Assert.Equal(["", "九", "十", "十五", "二十", "九十九", ""], new[] { 0, 9, 10, 15, 20, 99, 100 }.Select(CommonUtil.GetChineseNum));
    }

    [Fact]
    public void Times_as_players_read_them()
    {
        Assert.Equal("01:15.500", CommonUtil.GetFormatTime(75.5f));
        Assert.Equal(["59:59", "01:00:00", "25:00:00"], new[] { 3599.9f, 3600, 90000 }.Select(CommonUtil.GetSimpleFormatTime));
        Assert.Equal("61:40", CommonUtil.GetSimpleFormatTimeNoHour(3700));
        Assert.Equal("0天1时2分5秒", CommonUtil.GetSimpleFormatTimeInChinese(3725));
        // Days appear only from 345600 seconds, four full days; 93784 is still written as 26
        // hours.
        Assert.Equal(["26:03:04", "95:59:59", "4天0小时", "4天1小时"], new[] { 93784, 345599, 345600, 349200 }.Select(CommonUtil.GetDayOrTime));
        Assert.Equal(["1秒钟", "1秒钟", "59秒钟", "1分钟", "2小时", "3天"], new[] { -5L, 0, 59, 60, 7200, 260000 }.Select(CommonUtil.GetSingleTime));
        // Minutes round up here, so 3541 seconds make 60 minutes, which become one hour.
        Assert.Equal(["1分钟", "59分钟", "1小时", "2小时5分钟"], new[] { 1L, 3540, 3541, 7500 }.Select(CommonUtil.GetHoursAndMinutes));
    }

    [Fact]
    public void Settings_are_kept_enciphered()
    {
        Assert.Equal(7, CommonUtil.GetDataInt("volume", 7));
        CommonUtil.SetDataInt("volume", 0);
        CommonUtil.SetDataFloat("speed", 1.5f);
        CommonUtil.SetDataString("name", "");
        // A stored 0 or empty text does not count as missing, but text that is no number falls
        // back to the default, 7.
        Assert.Equal((0, 1.5f, "", 7), (CommonUtil.GetDataInt("volume", 7), CommonUtil.GetDataFloat("speed", 0), CommonUtil.GetDataString("name", "none"), CommonUtil.GetDataInt("name", 7)));

        var stored = Preferences.GetText(StringEncryption.GetMd5_16("speed"));
        Assert.True(stored is not ("" or "1.5"));
        Preferences.Set(StringEncryption.GetMd5_16("speed"), "not ours");
        Assert.Equal("not ours", CommonUtil.GetDataString("speed", ""));
    }

    [Fact]
    public void Flags_angles_and_chances()
    {
        Assert.Equal([true, false, true], CommonUtil.IntToBitArray(3, 5));
        // 9 needs four bits; with only three, all flags are set, and a negative number sets none.
        Assert.Equal([true, true, true], CommonUtil.IntToBitArray(3, 9));
        Assert.Equal([false, false], CommonUtil.IntToBitArray(2, -1));
        Assert.Equal(5, CommonUtil.BoolArrayToInt([true, false, true]));

        Assert.Equal(90, CommonUtil.AngleCorrection(Vector2.Right, Vector2.Up), .01);
        Assert.Equal(-180, CommonUtil.AngleCorrection(Vector2.Right, -Vector2.Right), .01);

        var picks = Enumerable.Range(0, 200).Select(_ => CommonUtil.ChooseProbabilities([0, 5, 5])).ToHashSet();
        Assert.Equal([1, 2], picks.Order());
    }
}
