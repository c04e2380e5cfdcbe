namespace GameUI;

/// <summary>The buff of a title. It is drawn like all others.</summary>
public sealed class TitleBuffIcon : BuffIcon
{
    public static new TitleBuffIcon Instantiate(Place parent)
    {
        var buff = BuffIcon.Instantiate(parent);
        var icon = buff.Object.Add<TitleBuffIcon>();
        (icon.imgIcon, icon.txtLevel, icon.tipPos) = (buff.imgIcon, buff.txtLevel, buff.tipPos);
        buff.Active = false;
        return icon;
    }
}
