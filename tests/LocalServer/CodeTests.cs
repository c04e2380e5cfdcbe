/*
 * Looks by reflection through the enums whose names end in "Code", in the assembly that holds
 * Code, and lists members without a description and numbers used twice, even if by two different
 * enums.
 */
using System.ComponentModel;
using System.Reflection;
using Server.Game;

namespace Tests;

public sealed class CodeTests
{
    [Fact]
    public void Every_refusal_has_its_own_number_and_a_text()
    {
        var codes = typeof(Code).Assembly.GetTypes()
            .Where(type => type.IsEnum && type.Name.EndsWith("Code"))
            .SelectMany(type => type.GetFields(BindingFlags.Public | BindingFlags.Static)).ToList();

        Assert.Empty(codes.Where(code => code.GetCustomAttribute<DescriptionAttribute>() is null).Select(code => code.Name));
        Assert.Empty(codes.GroupBy(code => code.GetRawConstantValue()).Where(same => same.Count() > 1).Select(same => same.Key));
    }
}
