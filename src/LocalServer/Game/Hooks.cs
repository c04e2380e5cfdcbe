/*
 * Finds by reflection which modules override which hook of Module, and calls just those. The
 * methods that take a world go through Run, which makes one Call for all the modules and returns
 * the pushes collected in it, though some callers drop them. HeroGone, Mail and KeepsHero work
 * within the Call they are given.
 */
using System.Reflection;

namespace Server.Game;

/// <summary>Calls the hooks of all modules, in the order of their names.</summary>
static class Hooks
{
    /// <summary>
    /// GetBaseDefinition leads an override back to Module, which leaves out methods that a module
    /// adds for itself. Only non-public overrides are found. A hook that no module overrides gives
    /// an empty sequence, not an error.
    /// </summary>
    static readonly ILookup<string, Type> overriders = (
        from type in typeof(Module).Assembly.GetTypes()
        where type.IsSubclassOf(typeof(Module)) && !type.IsAbstract
        orderby type.Name
        from method in type.GetMethods(BindingFlags.NonPublic | BindingFlags.Instance)
        where method.DeclaringType != typeof(Module) && method.GetBaseDefinition().DeclaringType == typeof(Module)
        select (Hook: method.Name, Module: type)).ToLookup(found => found.Hook, found => found.Module);

    public static void NewPlayer(World world, Player player) =>
        Run(world, player, NotRunYet(player, nameof(Module.OnNewPlayer)), module => module.OnNewPlayer());

    public static void Grown(World world, Player player) =>
        Run(world, player, NotRunYet(player, nameof(Module.OnGrown)), module => module.OnGrown());

    public static List<Push> NewDay(World world, Player player)
    {
        var pushes = Run(world, player, overriders[nameof(Module.OnNewDay)], module => module.OnNewDay());
        // Read after the hooks have run, so gifts that they add to Forgotten are included. Gifts
        // of 2 and 3 of the same item become one of 5.
        var gifts = player.Forgotten.GroupBy(gift => gift.Item, (item, gifts) => new Pair(item, gifts.Sum(gift => gift.Amount))).ToList();
        if (gifts.Count > 0)
        {
            Letters.Send(player, "忘了领的奖励", "小钟", "差事、宝箱和活动里，还有这些奖励你没拿走。我替你收着，请查收。", gifts);
            pushes.Add(new(player.ID, "Mail.OnNewMail", []));
        }
        return pushes;
    }

    public static List<Push> SignIn(World world, Player player) =>
        Run(world, player, overriders[nameof(Module.OnSignIn)], module => module.OnSignIn());

    public static void SignOut(World world, Player player) =>
        Run(world, player, overriders[nameof(Module.OnSignOut)], module => module.OnSignOut());

    public static void PlayerGone(World world, Player player, string gone) =>
        Run(world, player, overriders[nameof(Module.OnPlayerGone)], module => module.OnPlayerGone(gone));

    public static void HeroGone(Call call, int hero)
    {
        foreach (var module in Modules(call, overriders[nameof(Module.OnHeroGone)]))
            module.OnHeroGone(hero);
    }

    public static void Mail(Call call)
    {
        foreach (var module in Modules(call, overriders[nameof(Module.OnMail)]))
            module.OnMail();
    }

    /// <summary>Returns the first reason that a module has.</summary>
    public static Enum? KeepsHero(Call call, int hero) =>
        Modules(call, overriders[nameof(Module.KeepsHero)]).Select(module => module.KeepsHero(hero)).FirstOrDefault(reason => reason is not null);

    /// <summary>The player's notes remember which modules have run a hook that runs only once.</summary>
    static IEnumerable<Type> NotRunYet(Player player, string hook)
    {
        var done = player.Notes.Object(hook);
        // TryAdd is false for a module noted earlier. The test runs while the result is
        // enumerated, so each module is noted just before its hook runs, and going through the
        // result a second time would find none.
        return overriders[hook].Where(type => done.TryAdd(type.Name, true));
    }

    static List<Push> Run(World world, Player player, IEnumerable<Type> modules, Action<Module> hook)
    {
        var call = new Call(world, player, player.Now);
        foreach (var module in Modules(call, modules))
            hook(module);
        return call.Pushes;
    }

    /// <summary>
    /// Modules are made one at a time as the caller reaches them, and anew for each run, so their
    /// instance fields keep nothing between hooks. KeepsHero thus stops at the first reason without
    /// making the rest.
    /// </summary>
    static IEnumerable<Module> Modules(Call call, IEnumerable<Type> types) => types.Select(type => ((Module)Activator.CreateInstance(type)!).For(call));
}
