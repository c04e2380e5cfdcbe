/*
 * Swaps a button's coloured plate for the grey one and restyles its texts, remembering what it
 * replaced. Set is the way in: it adds the component at the first greying and calls Change, or
 * GiveBack to undo it. The component stays on the image afterwards, with an empty memory.
 */
namespace ZorvPlugin.UI;

/// <summary>
/// Gives a button that can't be used the same look everywhere, whatever colour it has: a grey plate and white letters with a dark rim.
/// </summary>
public sealed class GreyButton : Component
{
    /// <summary>
    /// A text's look before the greying, with the rim and shadow that have to be put back.
    /// </summary>
    sealed record Label(Text Text, Color Color, Outline Rim, bool HadRim, Color RimColor, float RimWidth, Engine.Shadow? Shadow);

    const string Plates = "button-", GreyPlates = "button-grey";
    const float RimPerSize = .09f;

    static readonly Color letters = Color.White, rim = new Color32(0x3A, 0x45, 0x47, 0xFF);

    readonly List<Label> labels = [];
    /// <summary>
    /// Both are null while nothing is greyed.
    /// </summary>
    Sprite? plate, greyPlate;

    /// <summary>Images that are no button's plate stay as they are.</summary>
    public static void Set(Widget widget, bool grey)
    {
        if (widget is not Image image)
            return;
        var changed = image.Object.Get<GreyButton>();
        if (!grey)
        {
            if (changed)
                changed.GiveBack(image);
            return;
        }
        // A plate that is already grey is passed over, so repeated calls don't record the grey
        // look as the one to restore. A new coloured plate set in the meantime is greyed afresh.
        var sprite = image.Sprite;
        if (sprite && sprite.Name.StartsWith(Plates) && !sprite.Name.StartsWith(GreyPlates))
            image.Object.GetOrAdd<GreyButton>().Change(image, sprite);
    }

    void Change(Image image, Sprite sprite)
    {
        // Restores the texts of an earlier greying first; otherwise their white letters and dark
        // rims would be recorded as their own.
        GiveBack(image);
        plate = sprite;
        greyPlate = Sprite.Find(GreyPlateOf(sprite.Name));
        image.Sprite = greyPlate;
        var texts = Object.GetAllBelow<Text>(hidden: true);
        var button = Object.GetAbove<Button>(hidden: true);
        // The plate may lie beside the texts instead of above them, so the whole button is
        // searched.
        if (texts.Count == 0 && button)
            texts = button.Object.GetAllBelow<Text>(hidden: true);
        foreach (var text in texts)
        {
            var outline = text.Object.Get<Outline>();
            var hadRim = outline && outline.Active;
            if (!outline)
                outline = text.Object.Add<Outline>();
            var shadow = text.Object.Get<Engine.Shadow>();
            // Must come before the changes below, since it records the old values. A rim added
            // just now counts as not having been there, so GiveBack switches it off.
            labels.Add(new Label(text, text.Color, outline, hadRim, outline.Color, outline.Width, shadow));
            text.Color = letters;
            outline.Color = rim;
            // The rim grows with the letters: 2.7 for size 30.
            outline.Width = text.Size * RimPerSize;
            outline.Active = true;
            if (shadow)
                shadow.Active = false;
        }
    }

    void GiveBack(Image image)
    {
        // Only a plate that is still the grey one is replaced; a sprite set since then stays.
        if (image.Sprite == greyPlate)
            image.Sprite = plate;
        foreach (var label in labels)
        {
            // The text may have been destroyed in the meantime.
            if (!label.Text)
                continue;
            // A colour that other code has set since the greying is kept.
            if (label.Text.Color == letters)
                label.Text.Color = label.Color;
            label.Rim.Color = label.RimColor;
            label.Rim.Width = label.RimWidth;
            label.Rim.Active = label.HadRim;
            if (label.Shadow)
                label.Shadow.Active = true;
        }
        labels.Clear();
        plate = greyPlate = null;
    }

    /// <summary>The plates come in several heights: "button-gold-58" has "button-grey-58" beside it.</summary>
    internal static string GreyPlateOf(string name) => name.IndexOf('-', Plates.Length) is > 0 and var size ? GreyPlates + name[size..] : GreyPlates;
}
