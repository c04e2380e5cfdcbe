namespace GameClient;

/// <summary>
/// The five primary attributes of a fighter. Arithmetic works field by field, in single precision and in the written
/// order; a number stands for a set that has it in every field.
/// </summary>
public struct PrimaryAttr
{
    public float Life, Attack, Armor, MoveSpeed, AttackRate;

    PrimaryAttr(float life, float attack, float armor, float moveSpeed, float attackRate) =>
        (Life, Attack, Armor, MoveSpeed, AttackRate) = (life, attack, armor, moveSpeed, attackRate);

    /// <summary>From a row with the columns Life, Armor and Attack.</summary>
    public PrimaryAttr(SqliteDataReader reader)
    {
        Life = reader.GetAttribute("Life");
        Armor = reader.GetAttribute("Armor");
        Attack = reader.GetAttribute("Attack");
    }

    /// <summary>
    /// What a piece of equipment gives. The whole part of each value names the attribute and its fraction is the piece's
    /// quality; a fraction of 0 means full quality.
    /// </summary>
    public PrimaryAttr(List<float> values, float gradeFac, EquipType type, EquipAttrFac equipFac)
    {
        foreach (var value in values)
        {
            var code = (int)value;
            var quality = value == code ? 1 : value - code;
            switch (code)
            {
                case 1:
                    Life = CacAttr(quality, gradeFac, type.LifeFac, equipFac.Life);
                    break;
                case 2:
                    Attack = CacAttr(quality, gradeFac, type.AttackFac, equipFac.Attack);
                    break;
                case 3:
                    Armor = CacAttr(quality, gradeFac, type.ArmorFac, equipFac.Armor);
                    break;
            }
        }
    }

    public static float CacAttr(float value, float gradeFac, float partFac, float equipFac) => value * gradeFac * partFac * equipFac;

    public static implicit operator PrimaryAttr(float value) => new(value, value, value, value, value);

    public static PrimaryAttr operator +(PrimaryAttr a, PrimaryAttr b) =>
        new(a.Life + b.Life, a.Attack + b.Attack, a.Armor + b.Armor, a.MoveSpeed + b.MoveSpeed, a.AttackRate + b.AttackRate);
    public static PrimaryAttr operator -(PrimaryAttr a, PrimaryAttr b) =>
        new(a.Life - b.Life, a.Attack - b.Attack, a.Armor - b.Armor, a.MoveSpeed - b.MoveSpeed, a.AttackRate - b.AttackRate);
    public static PrimaryAttr operator *(PrimaryAttr a, PrimaryAttr b) =>
        new(a.Life * b.Life, a.Attack * b.Attack, a.Armor * b.Armor, a.MoveSpeed * b.MoveSpeed, a.AttackRate * b.AttackRate);
    public static PrimaryAttr operator /(PrimaryAttr a, PrimaryAttr b) =>
        new(a.Life / b.Life, a.Attack / b.Attack, a.Armor / b.Armor, a.MoveSpeed / b.MoveSpeed, a.AttackRate / b.AttackRate);

    /// <summary>Rounded down.</summary>
    public readonly PrimaryAttr ToInt() =>
        new(MathF.Floor(Life), MathF.Floor(Attack), MathF.Floor(Armor), MathF.Floor(MoveSpeed), MathF.Floor(AttackRate));

    /// <summary>Rounded down to one decimal.</summary>
    public readonly PrimaryAttr ToFloat() => (this * 10).ToInt() / 10;

    /// <summary>Rounded down to two decimals.</summary>
    public readonly PrimaryAttr ToFloat2() => (this * 100).ToInt() / 100;

    public readonly int GetPositiveAttrCount() =>
        (Life > 0 ? 1 : 0) + (Attack > 0 ? 1 : 0) + (Armor > 0 ? 1 : 0) + (MoveSpeed > 0 ? 1 : 0) + (AttackRate > 0 ? 1 : 0);

    /// <summary>In the order in which they are shown.</summary>
    public readonly List<float> ToList() => [Life, Armor, Attack, MoveSpeed, AttackRate];

    /// <summary>Raises each positive attribute by its ratio. Positions 2 and 4 of the list are not used.</summary>
    public void FloatPositiveAttr(List<float>? floatAttr)
    {
        Raise(ref Life, floatAttr, 0);
        Raise(ref Armor, floatAttr, 1);
        Raise(ref Attack, floatAttr, 3);
        Raise(ref MoveSpeed, floatAttr, 5);
        Raise(ref AttackRate, floatAttr, 6);
    }

    static void Raise(ref float field, List<float>? ratios, int place)
    {
        if (field > 0 && ratios?.Count > place)
            field += field * ratios[place];
    }

    readonly AttributeText.Labelled[] Basic => [new("生命：", Life), new("护甲：", Armor), new("攻击：", Attack)];
    readonly AttributeText.Labelled[] All => [.. Basic, new("速度：", MoveSpeed), new("攻速：", AttackRate)];

    public override readonly string ToString() => ToString("{0} {1}");
    public readonly string ToString(string format) => ToString(format, this);
    public static string ToString(string format, PrimaryAttr attr) => AttributeText.Lines(format, attr.All, AttributeText.Whole);

    /// <summary>With the value and what <paramref name="plus"/> adds to it.</summary>
    public static string ToString(string format, PrimaryAttr attr, PrimaryAttr plus) =>
        AttributeText.Lines(format, attr.All, plus.All, AttributeText.Whole, AttributeText.Bonus);

    /// <summary>With one decimal.</summary>
    public readonly string ToString1(string format) => ToString1(format, this);
    public static string ToString1(string format, PrimaryAttr attr) => AttributeText.Lines(format, attr.All, AttributeText.WithTenth);

    /// <summary>Life, armour and attack alone.</summary>
    public static string ToStringSimple(string format, PrimaryAttr attr) => AttributeText.Lines(format, attr.Basic, AttributeText.Whole);
    public static string ToStringSimple(string format, PrimaryAttr attr, PrimaryAttr plus) =>
        AttributeText.Lines(format, attr.Basic, plus.Basic, AttributeText.Whole, AttributeText.Bonus);

    public readonly string ToStringWithColor(Color name, Color value) => ToStringWithColor("{0} {1}", this, name, value);
    public static string ToStringWithColor(string format, PrimaryAttr attr, Color nameColor, Color valueColor)
    {
        var colored = Array.ConvertAll(attr.All, line => line with { Label = AttributeText.Colored(line.Label, nameColor) });
        return AttributeText.Lines(format, colored, value => AttributeText.Colored(AttributeText.Whole(value), valueColor));
    }

    public readonly string ToStringWithCompare(string format, PrimaryAttr otherAttr, Color moreColor, Color lessColor) =>
        AttributeText.Compare(format, All, otherAttr.All, moreColor, lessColor);

    public static string ToStringWithRange(string format, PrimaryAttr minAttr, PrimaryAttr maxAttr) =>
        AttributeText.Lines(format, minAttr.All, maxAttr.All, AttributeText.Whole, AttributeText.Whole);
}
