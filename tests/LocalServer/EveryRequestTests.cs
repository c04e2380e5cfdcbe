using System.Collections;
using System.Linq.Expressions;
using System.Reflection;
using GameClient;
using Tour;
using ZorvPlugin.Data.Json;

namespace Tests;

/// <summary>
/// Calls each method of the client's models that sends a request, with arguments found among them, and compares what the client then holds
/// with what a new sign-in tells.
/// </summary>
public sealed class EveryRequestTests(ITestOutputHelper output) : SignedInTest
{
    const int Variants = 3;
    const int MostTargets = 80;

    /// <summary>Some sign in or out. The others would get what no screen gives them, such as pieces that the hero does not wear or unknown modules.</summary>
    static readonly string[] leftOut =
    [
        "ModLogin", "ModNetwork", "ModDataPack", "ModTimer", "ModEventManager", "ModAnalytics", "ModScript",
        "ArtifactInfo.SetMain", "EquipInfo.Rob", "HeroInfo.OnekeyUnEquip", "ModIAP.RequestOrder",
        "ModLeaderboard.WorshipPlayer", "ModLeaderboard.BeWorshipGetMoney",
    ];

    /// <summary>A screen looks after the limited hero's chests. The errand's hero arrives by himself, and the wishing tree gets thirsty.</summary>
    static readonly string[] toldLater = ["ModLimitHero.", "ModRingTask.", "ModPlayer.Me.Home.FateTreeInfo.items"];

    [Fact(Explicit = true)]
    public void After_each_request_the_client_knows_what_a_new_sign_in_tells()
    {
        GameUI.UI.EventMgr.RegisterListener();
        SignInAnew();
        var byItself = Knowledge.Differences(Settle(), SignInAnew()).Select(PathOf).ToHashSet();
        List<string> faults = [];
        foreach (var method in Requests())
        {
            if (Send(method) is not { } request)
                continue;
            var differences = Knowledge.Differences(Settle(), SignInAnew()).Where(line => !byItself.Contains(PathOf(line)) && !toldLater.Any(line.StartsWith)).Take(20).ToList();
            output.WriteLine(string.Join("\n    ", differences.Prepend($"{method.DeclaringType!.Name}.{method.Name}: {request}: {differences.Count}")));
            faults.AddRange(differences.Select(line => $"{request}: {line}"));
        }
        IgnoreErrors(); // Some callbacks can't do without a screen.
        Assert.Empty(faults);
    }

    static string PathOf(string difference) => difference.Split(' ')[0];

    Dictionary<string, string> SignInAnew()
    {
        SignIn();
        Client.System.SyncAll(null);
        return Settle();
    }

    Dictionary<string, string> Settle()
    {
        for (var i = 0; i < 2; i++)
        {
            Serve();
            Seconds(2);
        }
        Serve();
        return Knowledge.Read();
    }

    static List<MethodInfo> Requests() =>
    [
        .. from type in Knowledge.Models().Select(model => model.GetType()).Distinct()
           from method in type.GetMethods(BindingFlags.Instance | BindingFlags.Public)
           let owner = method.DeclaringType
           where owner.Assembly == typeof(Client).Assembly && !leftOut.Contains(owner.Name) && !leftOut.Contains($"{owner.Name}.{method.Name}")
           where !method.IsSpecialName && !method.IsGenericMethod && !method.Name.StartsWith("GM_") && !method.Name.StartsWith("Simulate") && method.GetParameters().Any(IsCallback)
           group method by $"{owner.Name}.{method}" into same
           orderby same.Key
           select same.First(),
    ];

    static bool IsCallback(ParameterInfo parameter) => parameter.ParameterType.IsSubclassOf(typeof(Delegate));

    /// <summary>Tries one model after the other until a request goes out, and returns that.</summary>
    string? Send(MethodInfo method)
    {
        var models = Knowledge.Models();
        foreach (var target in models.Where(method.DeclaringType!.IsInstanceOfType).Take(MostTargets))
            for (var variant = 0; variant < Variants; variant++)
            {
                try
                {
                    method.Invoke(target, [.. method.GetParameters().Select(parameter => Argument(parameter.ParameterType, models, variant))]);
                }
                catch (TargetInvocationException)
                {
                    continue; // No screen would pass such arguments.
                }
                if (Serve() is [var request, ..])
                    return request;
            }
        return null;
    }

    static object? Argument(Type type, List<object> models, int variant)
    {
        if (type.IsSubclassOf(typeof(Delegate)))
        {
            var call = type.GetMethod("Invoke")!;
            return Expression.Lambda(type, Expression.Default(call.ReturnType), call.GetParameters().Select(parameter => Expression.Parameter(parameter.ParameterType))).Compile();
        }
        if (type.IsEnum)
            return Enum.GetValues(type).GetValue(Math.Min(variant, Enum.GetValues(type).Length - 1));
        if (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>))
        {
            var list = (IList)Activator.CreateInstance(type)!;
            if (Argument(type.GenericTypeArguments[0], models, variant) is { } entry)
                list.Add(entry);
            return list;
        }
        if (type == typeof(JArray))
            return new JArray();
        return type == typeof(int) ? variant + 1 : type == typeof(long) ? variant + 1L : type == typeof(bool) ? variant % 2 == 1 : type == typeof(string) ? $"晓{variant}"
            : models.Where(type.IsInstanceOfType).ElementAtOrDefault(variant * 3);
    }
}
