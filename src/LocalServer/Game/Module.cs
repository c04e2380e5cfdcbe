using System.Diagnostics.CodeAnalysis;

namespace Server.Game;

/// <summary>
/// Handles the requests of one module: <c>PlayerModule</c> serves "Player". Public methods are the actions, their parameters the
/// request's arguments and their result the reply's data. See README.md.
/// </summary>
abstract partial class Module
{
    Call call = null!;

    internal Module For(Call call)
    {
        this.call = call;
        return this;
    }

    /// <summary>
    /// Adds the feature's starting state, once for each player. A player who was saved before the feature existed gets it at the
    /// next sign-in, so keep what is there already.
    /// </summary>
    protected internal virtual void OnNewPlayer() { }

    /// <summary>Gives the account "grown" something to do in this feature, once, after its level, heroes and items are in place.</summary>
    protected internal virtual void OnGrown() { }

    /// <summary>Runs before the first request or sign-in of a new day, after <see cref="Player.Today"/> was emptied.</summary>
    protected internal virtual void OnNewDay() { }

    /// <summary>Runs at each sign-in, before the state is sent, but not for a client that only reconnects.</summary>
    protected internal virtual void OnSignIn() { }

    /// <summary>Runs when the player has left the game or lost the connection.</summary>
    protected internal virtual void OnSignOut() { }

    /// <summary>Runs before the player looks for letters, to send those that have come due.</summary>
    protected internal virtual void OnMail() { }

    /// <summary>Returns why the player can't give this hero up now, or null.</summary>
    protected internal virtual Enum? KeepsHero(int hero) => null;

    /// <summary>Runs when a hero has left the player for good. A later hero of the same kind gets the same id.</summary>
    protected internal virtual void OnHeroGone(int hero) { }

    /// <summary>Runs for each player of the game server, and for the one who is erased, before that happens.</summary>
    protected internal virtual void OnPlayerGone(string player) { }

    /// <summary>The player who sent the request.</summary>
    protected Player Me => call.Player;
    protected World World => call.World;
    protected People People => World.People(Me.ID);
    protected Tables Tables => call.World.Tables;

    /// <summary>Whole seconds since 1970.</summary>
    protected long Now => call.Now;

    protected Random Chance => call.World.Chance;

    /// <summary>Takes an item away, or refuses the request when there is too little of it.</summary>
    protected void Pay(int item, long amount) => call.Bag.Pay(item, amount);
    protected void Pay(ItemKind kind, double amount) => call.Bag.Pay(Tables.ItemOf(kind), (long)amount);

    /// <summary>Gives an item of any kind: gold, a hero and a piece of equipment are items too.</summary>
    protected void Give(int item, long amount) => call.Bag.Give(item, amount);
    protected void Give(ItemKind kind, double amount) => call.Bag.Give(Tables.ItemOf(kind), (long)amount);

    /// <summary>Gives them all and returns them, for the replies that show what was won.</summary>
    protected IReadOnlyCollection<Pair> Give(IReadOnlyCollection<Pair> items)
    {
        foreach (var (item, amount) in items)
            Give(item, amount);
        return items;
    }

    /// <summary>
    /// Returns everything paid and given since the last call, with the new totals, in the format of the client's bag.
    /// </summary>
    protected object?[] Changes() => call.Bag.Changes();

    /// <summary>Leaves out of the answer's changes what has a place of its own there, or what the client works out by itself.</summary>
    protected void DropChanges() => call.Bag.Changes();

    /// <summary>Refuses the request with a <see cref="Code"/> or a feature's own code: nothing that it changed is kept.</summary>
    [DoesNotReturn]
    protected static void Fail(Enum code) => throw new Refusal(code);

    /// <summary>Only the accounts "grown" and "new" may use the requests of developers.</summary>
    protected void RequireDeveloper()
    {
        if (!Me.Notes["IsDeveloper"].Is())
            Fail(Code.BadRequest);
    }

    protected long Amount(int item) => call.Bag.Amount(item);
    protected long Amount(ItemKind kind) => call.Bag.Amount(Tables.ItemOf(kind));

    /// <summary>Marks a reward as claimed, or refuses the request if it already was.</summary>
    protected static void TakeOnce(JsonObject taken, string reward)
    {
        if (taken[reward].Is())
            Fail(Code.AlreadyTaken);
        taken[reward] = true;
    }

    /// <summary>An empty object, for answers that tell of no changes.</summary>
    protected static object Nothing => new { };

    /// <summary>Returns a team in its stored form: the ids of owned heroes, with null for an empty slot.</summary>
    protected JsonArray Team(int?[] heroes)
    {
        if (heroes.OfType<int>().CountBy(hero => hero).Any(times => times.Value > 1))
            Fail(Code.BadRequest);
        return new([.. heroes.Select(hero => hero is { } id && Me.Hero(id) is not null ? (JsonNode)id : null)]);
    }

    protected static bool Holds(JsonNode? team, int hero) => team is JsonArray heroes && heroes.Any(member => member.Int() == hero);

    /// <summary>Empties the hero's place in a stored team.</summary>
    protected static void TakeOut(JsonNode? team, int hero)
    {
        if (team is not JsonArray heroes)
            return;
        for (var place = 0; place < heroes.Count; place++)
            if (heroes[place].Int() == hero)
                heroes[place] = null;
    }

    /// <summary>Takes a hero from the player, unless a feature needs him.</summary>
    protected void RemoveHero(int hero)
    {
        if (Hooks.KeepsHero(call, hero) is { } reason)
            Fail(reason);
        Me.State.Object("Hero").Remove(hero.Key());
        Hooks.HeroGone(call, hero);
    }

    /// <summary>Sends a push such as "Item.ChangeAmount" to an online player after this request has succeeded.</summary>
    protected void Push(string player, string name, params object?[] arguments) => call.Pushes.Add(new(player, name, arguments));

    /// <summary>Sends a push to all other players on this game server.</summary>
    protected void PushOthers(string name, params object?[] arguments) => call.Pushes.Add(new(null, name, arguments));
}
