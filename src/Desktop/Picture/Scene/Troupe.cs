using System.Numerics;
using Clankdown.Art;
using Clankdown.Engine;
using Clankdown.Game;

namespace Clankdown.Desktop.Picture;

/// <summary>All visible robots: who faces whom, and the effects of their blows and clips.</summary>
sealed class Troupe(ContentFolder content, LruCache<Robot> robots, FightEffects effects, LruCache<Robot>? extras = null)
{
    const float BlowsWait = 0.07f;      // seconds in which the rules answer a blow
    const float Lost = 4;               // frames of a last fall: from then on the winner lets the guard sink
    const int LightStop = 2;            // frames: a harder blow pushes a guarding robot over the floor

    readonly Dictionary<Model, Puppet> _puppets = [];
    readonly List<Puppet> _shown = [];
    readonly Dictionary<Puppet, (Strike Blow, float Left)> _blows = [];
    readonly Dictionary<Puppet, Effect> _openings = [];
    readonly Crane _crane = new(effects);

    int _cuts;

    public List<Fighter> Fighters { get; } = [];

    /// <summary>Whether all robots of the scene could be shown.</summary>
    public bool IsComplete { get; private set; }

    /// <summary>Whether the view has jumped since the last picture, with all robots in it. Scenes of two end without a cut.</summary>
    public bool IsCut { get; private set; }

    public Puppet? Find(Model? model) => model != null && _puppets.TryGetValue(model, out Puppet? puppet) ? puppet : null;

    public void Follow(SceneParts scene, float seconds)
    {
        Gather(scene);
        ForgetGone(scene);
        Pair(scene, seconds);
        FollowCuts(scene.Camera);
        Move(seconds);
        if (scene.Camera?.Node.Get<LastFall>() != null && _shown.Exists(puppet => puppet.Fighter is { Movement.Falls: true, Frame: > Lost }))
            foreach (Puppet puppet in _shown)
                puppet.Rejoice();

        Fighters.Clear();
        Fighters.AddRange(_shown.Select(puppet => puppet.Fighter));
    }

    /// <summary>Finds all who can be shown.</summary>
    void Gather(SceneParts scene)
    {
        IsComplete = true;
        _shown.Clear();
        bool isTitle = scene.Camera?.Node.Get<TitleTeam>() != null;         // comes without its robots first: nobody waits for them
        foreach (Model model in scene.Robots)
            if (PuppetOf(model) is { } puppet && (puppet.IsReady || !isTitle && !IsExtra(model)))
                _shown.Add(puppet);
            else
                IsComplete = false;
        foreach (Model model in scene.Resting)
            _ = CacheOf(model).Take(model.Path);
    }

    void ForgetGone(SceneParts scene)
    {
        foreach (Model gone in _puppets.Keys.Where(model => !model.Alive).ToArray())
            if (_puppets.Remove(gone, out Puppet? left))
            {
                _blows.Remove(left);
                _openings.Remove(left);
                _crane.Forget(left);
            }
        if (!scene.Robots.Concat(scene.Resting).Any(IsExtra))
            extras?.KeepOnly([]);
    }

    void Pair(SceneParts scene, float seconds)
    {
        foreach (Puppet puppet in _shown)
        {
            Puppet? rival = RivalOf(puppet);
            puppet.Fighter.Rival = rival?.Fighter;
            puppet.IsTwin = scene.IsTwin(puppet.Model);
            if (rival != null)
                puppet.MakeRoom(rival, seconds);
        }
    }

    void FollowCuts(Camera? camera)
    {
        int cuts = camera?.Node.Get<GameCamera>()?.Cuts ?? 0;
        IsCut = cuts != _cuts && !_shown.Exists(puppet => puppet.Fighter.Movement.IsScene);
        _cuts = cuts;
    }

    void Move(float seconds)
    {
        foreach (Puppet puppet in _shown)
            puppet.Place(seconds, IsCut);
        foreach (Puppet puppet in _shown.OrderBy(puppet => puppet.PlaysSpecial))
            puppet.Begin(seconds);
        foreach (Puppet puppet in _shown.OrderBy(puppet => puppet.Fighter.Touches))     // a robot that holds or strikes another one has to know where that one is now
            puppet.Move(seconds);
        foreach (Puppet puppet in _shown)
        {
            _crane.Follow(puppet);
            Act(puppet, seconds);
        }
    }

    static bool IsExtra(Model model) => model.Node.Get<Extra>() != null;

    LruCache<Robot> CacheOf(Model model) => extras != null && IsExtra(model) ? extras : robots;

    Puppet? PuppetOf(Model model)
    {
        Robot? robot = CacheOf(model).Take(model.Path);     // also if its puppet is known: the cache keeps only what is asked for
        if (_puppets.TryGetValue(model, out Puppet? known))
            return known;

        return robot == null ? null : _puppets[model] = new(model, robot, content);
    }

    /// <summary>The nearest robot that looks the other way. One that leaves the ring is no rival any more for those that stay.</summary>
    Puppet? RivalOf(Puppet puppet)
    {
        Post mine = puppet.Fighter.Post;
        return _shown.Where(other => other != puppet && Vector3.Dot(mine.Forward, other.Fighter.Post.Forward) < 0)
            .MinBy(other => (other.Fighter.Movement.Leaves, Vector3.DistanceSquared(mine.Place, other.Fighter.Post.Place)));
    }

    void Act(Puppet puppet, float seconds)
    {
        var (from, until) = puppet.Passed;
        Movement movement = puppet.Fighter.Movement;
        effects.ShowLanding(puppet.Fighter);
        ShowOpening(puppet);
        foreach (Cue cue in movement.Cues)
            if (cue.Frame > from && cue.Frame <= until)
                Answer(puppet.Fighter, cue);
        foreach (Strike strike in movement.Strikes)
            if (strike.Frame > from && strike.Frame <= until)
                _blows[puppet] = (strike, BlowsWait);
        if (!_blows.TryGetValue(puppet, out var blow))
            return;
        if (movement.Staged || _shown.Exists(other => other.Fighter == puppet.Fighter.Rival && other.IsStruck))
            Land(puppet.Fighter, blow.Blow);
        else if (blow.Left > 0)
        {
            _blows[puppet] = blow with { Left = blow.Left - seconds };
            return;
        }
        _blows.Remove(puppet);
    }

    /// <summary>The floor shines round a rival for as long as it rests: now it can be hit.</summary>
    void ShowOpening(Puppet puppet)
    {
        if (puppet.IsOpen && !_openings.ContainsKey(puppet))
            _openings[puppet] = effects.Play("opening", Spot.On(puppet.Fighter, Rig.Pelvis), puppet.Fighter, lasts: float.MaxValue);
        else if (!puppet.IsOpen && _openings.Remove(puppet, out Effect? shine))
            shine.Stop();
    }

    /// <summary>Sounds and slow motion are the game's own: they stand in its tables.</summary>
    void Answer(Fighter fighter, Cue cue)
    {
        if (cue.Kind == CueKind.Shake)
            effects.Jolt(cue.Strength);
        else if (cue.Kind == CueKind.Effect)
            effects.Play(cue.Name, Spot.Of(fighter, cue.Where), fighter);
    }

    void Land(Fighter attacker, Strike strike)
    {
        if (attacker.Rival is { } rival)
        {
            rival.Take(strike, attacker.StrikeDirection);
            if (rival.Guards && strike.StopFrames > LightStop)
                effects.Play("skid", Spot.Under(rival), rival, -rival.Post.Forward);
        }
        attacker.Stop(strike.StopFrames);
    }
}
