/*
 * Turns the text of an event attribute into calls that are stored in the event. AddCalls splits
 * the text, FindCall takes each piece apart and chooses where to search, and Fit checks whether a
 * method's parameters suit the call. Names are resolved against the built object tree, so this has
 * to run after the building pass.
 */
using System.Collections;
using System.Reflection;

namespace Engine;

partial class TemplateReader
{
    /// <summary>Calls are separated by semicolons and look like "BtnSell", "OnTab(2)", "#page.Active" or "AltarBoard.Show".</summary>
    void AddCalls(object target, TemplateMember member, TemplateAttribute value)
    {
        // A generic event passes a value of its first type argument; for others the type is null
        // and no method can take the event's value.
        var valueType = member.Type.IsGenericType ? member.Type.GenericTypeArguments[0] : null;
        foreach (var call in value.Value.Split(';', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
            ((EventBase)member.Get(target)!).Add(FindCall(value with { Value = call }, target as Component, valueType));
    }

    /// <summary>
    /// The component that owns the event is the start of the search for plain names. It is null for
    /// a record, where only calls with "#" or a class can be found.
    /// </summary>
    StoredCall FindCall(TemplateAttribute call, Component? from, Type? valueType)
    {
        var bracket = call.Value.IndexOf('(');
        var name = bracket < 0 ? call.Value : call.Value[..bracket];
        // "OnTab(2)" gives the name OnTab and the argument "2". Missing and empty brackets both
        // give "", which means no argument.
        var argument = call with { Value = bracket < 0 ? "" : call.Value[(bracket + 1)..].TrimEnd(')') };
        // The dot is sought in the name without its argument, so one in "Set(1.5)" doesn't count.
        // "#page.Active" splits into the object #page and Active.
        var dot = name.LastIndexOf('.');
        var method = name[(dot + 1)..];
        var found = dot < 0 ? FindAbove()
            : name[0] == '#' ? FindOn((SceneObject)FindReference(call with { Value = name[..dot] }, typeof(SceneObject))!)
            : Find(null, TemplateClasses.Find(name[..dot], null));
        return found ?? throw new FormatException($"There is no public method for {call.Value}");

        // The component's own methods are searched last, because a button that calls "Stop" rarely means itself.
        StoredCall? FindAbove()
        {
            // The nearest object wins, starting with the component's own.
            for (var place = from ? from.Place : null; place; place = place.Parent)
                foreach (var component in place.Object.Components)
                    if (component != from && Find(component, component.GetType()) is { } fitting)
                        return fitting;
            return from ? Find(from, from.GetType()) : null;
        }

        StoredCall? FindOn(SceneObject o)
        {
            // The object's own members go before those of its components, so "#page.Active" sets
            // the object's Active even if a component has one too.
            if (Find(o, typeof(SceneObject)) is { } own)
                return own;
            foreach (var component in o.Components)
                if (component is not Place && Find(component, component.GetType()) is { } fitting)
                    return fitting;
            return null;
        }

        StoredCall? Find(object? on, Type type)
        {
            // Without an instance static methods are sought, including inherited ones.
            var kind = on is null ? BindingFlags.Static | BindingFlags.FlattenHierarchy : BindingFlags.Instance;
            // A property counts through its public setter, and among overloads the first that fits
            // is taken.
            foreach (var member in type.GetMember(method, MemberTypes.Method | MemberTypes.Property, BindingFlags.Public | kind))
            {
                // A call alone would not start a routine.
                if ((member as MethodInfo ?? (member as PropertyInfo)?.GetSetMethod()) is { } candidate && candidate.ReturnType != typeof(IEnumerator)
                    && Fit(on, candidate, argument, valueType) is { } fitting)
                    return fitting;
            }
            return null;
        }
    }

    /// <summary>
    /// Binds the method to the stored argument, the event's value or no argument. Returns null if the parameters do not match.
    /// </summary>
    StoredCall? Fit(object? on, MethodInfo method, TemplateAttribute argument, Type? valueType)
    {
        // For OnTab(2), a method OnTab(int tab, bool quick = false) fits with the arguments 2 and
        // false, while OnTab() has no room for the argument and is passed over.
        var parameters = method.GetParameters();
        var arguments = Array.ConvertAll(parameters, parameter => parameter.HasDefaultValue ? parameter.DefaultValue : null);
        // The event's value is passed on if the call has no argument and the sole parameter
        // accepts it. Its slot is then marked by takesValue rather than filled here.
        var takesValue = argument.Value == "" && parameters.Length == 1 && parameters[0].ParameterType.IsAssignableFrom(valueType);
        var given = takesValue || argument.Value != "" ? 1 : 0;
        // Optional parameters come last, so if the first one not given is optional, the rest are
        // too.
        if (given > parameters.Length || parameters.AsSpan(given) is [{ IsOptional: false }, ..])
            return null;
        if (argument.Value != "")
            arguments[0] = Convert(argument, parameters[0].ParameterType);
        return new StoredCall(on, method, arguments, takesValue);
    }
}
