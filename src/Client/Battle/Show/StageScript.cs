namespace Game;

/// <summary>
/// Lets a script say what one watches. It names marks and shots of the <see cref="Stage"/> beside it, and who does what there. From its first shot on, nothing
/// happens there by itself.
/// </summary>
public class StageScript : Singleton<StageScript>
{
    /// <summary>The seconds from the beginning of a blow until it lands.</summary>
    const float Striking = .35f;

    Stage stage = null!;

    static Director Director => FightShow.instance!.Director;

    static Actor? ActorOf(CharacterCom fighter)
    {
        Director.Arrivals.LetJoin(); // A script may have just made him.
        return Director.ActorOf(fighter);
    }

    /// <summary>Whether one has seen the last blow or arrival land, and whether it is over.</summary>
    public bool HasLanded => Director.Now is null or { HasLanded: true };
    public bool IsOver => Director.Now is null;

    protected override void OnCreated()
    {
        base.OnCreated();
        stage = Object.Get<Stage>()!;
    }

    /// <summary>Takes a shot for all that follows. Only who performs a great skill has one of his own, until it breaks out of him.</summary>
    public void Show(string shot)
    {
        stage.Chosen = stage.Object.Below(shot)!.Get<CameraShot>()!;
        Director.TakeStage(stage);
    }

    /// <summary>Whoever stands at a mark moves with it.</summary>
    public Place Mark(string name) => stage.Object.Below(name)!.Place;

    /// <summary>Shows somebody at a mark at once.</summary>
    public void Put(CharacterCom fighter, string mark) => ActorOf(fighter)?.Appear(Mark(mark));

    /// <summary>Somebody isn't seen until he gets another mark.</summary>
    public void Hide(CharacterCom fighter) => ActorOf(fighter)?.Appear(null);

    /// <summary>Lets somebody come to a mark as he comes to any fight.</summary>
    public void Enter(CharacterCom fighter, string mark)
    {
        if (ActorOf(fighter) is { } actor)
            Director.Arrivals.Enter(actor, Mark(mark));
    }

    /// <summary>Lets somebody leap to another mark.</summary>
    public void Send(CharacterCom fighter, string mark)
    {
        if (ActorOf(fighter) is not { } actor)
            return;
        actor.Mark = Mark(mark);
        actor.Go(null);
    }

    /// <summary>Lets somebody play one of his clips until he does something else.</summary>
    public void Play(CharacterCom fighter, string clip, float pace)
    {
        if (ActorOf(fighter) is not { } actor)
            return;
        Director.End(); // He may be in what was watched until now.
        actor.Play(new Enact(actor.ClipOf(clip), pace));
    }

    /// <inheritdoc cref="Actor.Feel"/>
    public void Feel(CharacterCom fighter, string expression, float seconds) => ActorOf(fighter)?.Feel(expression, seconds);

    /// <summary>Lets one or several strike somebody together.</summary>
    /// <param name="weight">How heavy the blow is, from 0 to 1.</param>
    public void Strike(CharacterCom[] strikers, CharacterCom target, float weight)
    {
        if (ActorOf(strikers[0]) is not { } first || ActorOf(target) is not { } struck)
            return;
        Actor[] all = [.. strikers.Select(ActorOf).OfType<Actor>().OrderBy(static actor => actor.Home.X)];
        var beat = new Beat(BeatKind.Exchange, first, struck, Striking + first.Flight) { Strikers = all, IsForAll = true };
        Director.Begin(beat, first.BlowFor(first.ClipOf("attack0"))).Take(struck, new(0, weight));
        if (all.Length == 1)
            return;
        foreach (var actor in all) // Also those leap in who throw when they are alone.
        {
            actor.Stop();
            actor.Play(new Strike(beat, actor.ClipOf("attack0")));
        }
    }

    /// <summary>Lets somebody perform his strongest skill and strike with it. A great demon hurls off all whom one sees.</summary>
    public void Perform(CharacterCom caster, CharacterCom target)
    {
        if (ActorOf(caster) is { } actor && ActorOf(target) is { } struck && caster.characterSkill.Greatest is { } skill && actor.GreatMoment(skill) is { } kind)
            Director.GreatSkills.Perform(kind, actor, struck, skill).Take(struck, new(0, 1));
    }
}
