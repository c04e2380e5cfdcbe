/*
 * Looks up a non-public instance member on the object's runtime class, then reads, writes or calls
 * it. Field and Property do the lookup for the accessors and throw when the name is missing, so a
 * renamed member shows up only at run time.
 */
using System.Reflection;

namespace Tz4;

/// <summary>Reaches members that are not public, by name. A name that the object's class does not have is an error.</summary>
public static class ReflectionExtensionMethods
{
    /// <summary>
    /// Public members are not found, nor are private ones that a base class declares.
    /// </summary>
    const BindingFlags Hidden = BindingFlags.Instance | BindingFlags.NonPublic;

    public static void SetPrivateField(this object instance, string fieldname, object? value) => Field(instance, fieldname).SetValue(instance, value);
    public static void SetPrivateProperty(this object instance, string propertyname, object? value) => Property(instance, propertyname).SetValue(instance, value);
    /// <summary>
    /// The cast unboxes exactly: an int field can't be read as long.
    /// </summary>
    public static T? GetPrivateField<T>(this object instance, string fieldname) => (T?)Field(instance, fieldname).GetValue(instance);
    public static T? GetPrivateProperty<T>(this object instance, string propertyname) => (T?)Property(instance, propertyname).GetValue(instance);

    public static T? CallPrivateMethod<T>(this object instance, string name, params object?[] param)
    {
        // Searches by name alone, so overloaded methods make the lookup throw.
        var method = instance.GetType().GetMethod(name, Hidden) ?? throw new MissingMethodException(instance.GetType().FullName, name);
        // An exception in the method arrives wrapped in a TargetInvocationException. A void method
        // gives null, so T must then be able to hold null.
        return (T?)method.Invoke(instance, param);
    }

    /// <summary>Searches all loaded assemblies.</summary>
    public static List<Type> FindTypesImplementInterface(this Type interfaceType) =>
        [.. AppDomain.CurrentDomain.GetAssemblies().SelectMany(assembly => assembly.GetTypes()).Where(type => type.GetInterfaces().Contains(interfaceType))];

    static FieldInfo Field(object instance, string name) =>
        instance.GetType().GetField(name, Hidden) ?? throw new MissingFieldException(instance.GetType().FullName, name);

    static PropertyInfo Property(object instance, string name) =>
        instance.GetType().GetProperty(name, Hidden) ?? throw new MissingMemberException(instance.GetType().FullName, name);
}
