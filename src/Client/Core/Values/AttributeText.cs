using System.Text;

namespace GameClient;

/// <summary>
/// Attributes as the screens show them: a line for each that counts, made from a format with {0} for the label, {1} for the
/// value and {2} for a bonus or a maximum.
/// </summary>
static class AttributeText
{
    const float Visible = .01f;

    public static string Whole(float value) => value.ToString("0;-0;0");
    public static string WithTenth(float value) => value.ToString("0.#;-0.#;0");
    public static string WholeIfPositive(float value) => value > 0 ? Whole(value) : "";
    public static string WholeIfVisible(float value) => value >= Visible ? Whole(value) : "";
    public static string Bonus(float value) => value >= Visible ? "+" + Whole(value) : "";

    public static string Colored(string text, Color color) => $"<color=\"#{Byte(color.R):X2}{Byte(color.G):X2}{Byte(color.B):X2}\">{text}</color>";
    static byte Byte(float channel) => (byte)(Math.Clamp(channel, 0, 1) * 255);

    public static string Lines(string format, ReadOnlySpan<Labelled> attributes, Func<float, string> write)
    {
        var text = new StringBuilder();
        foreach (var (label, value) in attributes)
            if (value > 0)
                text.AddLine(format, label, write(value));
        return text.ToString();
    }

    /// <summary>Writes the values of two sets side by side.</summary>
    public static string Lines(
        string format, ReadOnlySpan<Labelled> attributes, ReadOnlySpan<Labelled> others, Func<float, string> write, Func<float, string> writeOther)
    {
        var text = new StringBuilder();
        for (var i = 0; i < attributes.Length; i++)
            if (attributes[i].Value > 0 || others[i].Value > 0)
                text.AddLine(format, attributes[i].Label, write(attributes[i].Value), writeOther(others[i].Value));
        return text.ToString();
    }

    /// <summary>Values in the colour that tells whether they are greater than the others.</summary>
    public static string Compare(string format, ReadOnlySpan<Labelled> attributes, ReadOnlySpan<Labelled> others, Color more, Color less)
    {
        var text = new StringBuilder();
        for (var i = 0; i < attributes.Length; i++)
            if (attributes[i] is (var label, var value and > 0))
                text.AddLine(format, label, Colored(Whole(value), value > others[i].Value ? more : less));
        return text.ToString();
    }

    static void AddLine(this StringBuilder text, string format, string label, string value, string other = "") =>
        text.AppendFormat(format, label, value, other).Append('\n');

    public readonly record struct Labelled(string Label, float Value);
}
