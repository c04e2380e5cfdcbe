using System.Reflection;

namespace Engine;

partial class TemplateReader
{
    /// <summary>Calls stand between semicolons: "BtnSell", "OnTab(2)", "AltarBoard.Show".</summary>
    void AddCalls(object target, TemplateMember member, TemplateAttribute value)
    {
        var valueType = member.Type.IsGenericType ? member.Type.GenericTypeArguments[0] : null;
        foreach (var call in value.Value.Split(';', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
            ((EventBase)member.Get(target)!).Add(FindCall(value with { Value = call }, target as Component, valueType));
    }

    StoredCall FindCall(TemplateAttribute call, Component? from, Type? valueType)
    {
        var bracket = call.Value.IndexOf('(');
        var name = bracket < 0 ? call.Value : call.Value[..bracket];
        var argument = call with { Value = bracket < 0 ? "" : call.Value[(bracket + 1)..].TrimEnd(')') };
        var dot = name.LastIndexOf('.');
        if (dot > 0)
        {
            var type = TemplateClasses.Find(name[..dot], null);
            return FindMethod(null, type, name[(dot + 1)..], argument, valueType)
                ?? throw new FormatException($"{type.Name} has no public static method for {call.Value[(dot + 1)..]}");
        }

        for (var place = from ? from.Place : null; place; place = place.Parent)
        {
            foreach (var component in place.Object.Components)
            {
                if (component != from && FindMethod(component, component.GetType(), name, argument, valueType) is { } found)
                    return found;
            }
        }
        return (from ? FindMethod(from, from.GetType(), name, argument, valueType) : null)
            ?? throw new FormatException($"Nothing above has a public method for {call.Value}");
    }

    StoredCall? FindMethod(Component? on, Type type, string name, TemplateAttribute argument, Type? valueType)
    {
        var kind = on is null ? BindingFlags.Static | BindingFlags.FlattenHierarchy : BindingFlags.Instance;
        foreach (MethodInfo method in type.GetMember(name, MemberTypes.Method, BindingFlags.Public | kind))
        {
            var parameters = method.GetParameters();
            var arguments = Array.ConvertAll(parameters, parameter => parameter.HasDefaultValue ? parameter.DefaultValue : null);
            var takesValue = argument.Value == "" && parameters.Length == 1 && parameters[0].ParameterType.IsAssignableFrom(valueType);
            var given = takesValue || argument.Value != "" ? 1 : 0;
            if (given > parameters.Length || parameters.AsSpan(given) is [{ IsOptional: false }, ..])
                continue;
            if (argument.Value != "")
                arguments[0] = Convert(argument, parameters[0].ParameterType);
            return new StoredCall(on, method, arguments, takesValue);
        }
        return null;
    }
}
