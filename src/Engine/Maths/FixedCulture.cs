using System.Globalization;
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>Numbers and dates read and print the same on every machine: as in the invariant culture, with percents as "12.35%".</summary>
static class FixedCulture
{
    [ModuleInitializer]
    internal static void Use()
    {
        var culture = (CultureInfo)CultureInfo.InvariantCulture.Clone();
        culture.NumberFormat.PercentPositivePattern = 1;
        culture.NumberFormat.PercentNegativePattern = 1;
        CultureInfo.DefaultThreadCurrentCulture = CultureInfo.CurrentCulture = CultureInfo.ReadOnly(culture);
    }
}
