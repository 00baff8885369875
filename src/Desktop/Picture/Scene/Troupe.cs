using System.Numerics;
using Clankdown.Art;
using Clankdown.Engine;
using Clankdown.Game;

namespace Clankdown.Desktop.Picture;

/// <summary>All visible robots, with the effects of their blows and clips.</summary>
sealed class Troupe(ContentFolder content, LruCache<Robot> robots, FightEffects effects, LruCache<Robot>? extras = null)
{
    const float BlowsWait = 0.07f;      // seconds that a blow waits until the rules let it land
    const float Lost = 4;               // frames of the last fall after which the winner celebrates
    const int LightStop = 2;            // frames of hit-stop: a blow with more pushes a guarding robot back

    readonly Dictionary<Model, Puppet> _puppets = [];
    readonly List<Puppet> _shown = [];
    readonly Dictionary<Puppet, (Strike Blow, float Left)> _blows = [];
    readonly Dictionary<Puppet, Effect> _openings = [];
    readonly Crane _crane = new(effects);

    int _cuts;

    public List<Fighter> Fighters { get; } = [];

    /// <summary>Whether all robots of the scene are shown, or some are still being loaded.</summary>
    public bool IsComplete { get; private set; }

    /// <summary>Whether the camera has cut since the last frame, and robots were moved meanwhile. Not at the end of a special.</summary>
    public bool IsCut { get; private set; }

    public Puppet? Find(Model? model) => model != null && _puppets.TryGetValue(model, out Puppet? puppet) ? puppet : null;

    public void Follow(SceneParts scene, float seconds)
    {
        Gather(scene);
        ForgetGone(scene);
        Pair(scene, seconds);
        FollowCuts(scene.Camera);
        Move(seconds);
        bool isLastFall = scene.Camera?.Node.Get<LastFall>() != null;
        if (isLastFall && _shown.Exists(puppet => puppet.Fighter is { Movement.Falls: true, Frame: > Lost }))
            foreach (Puppet puppet in _shown)
                puppet.Rejoice();

        Fighters.Clear();
        Fighters.AddRange(_shown.Select(puppet => puppet.Fighter));
    }

    /// <summary>Tells the game where the robots' hips are seen, as damage numbers stay there.</summary>
    public void TellHips(View view, float aspect)
    {
        Vector2 screen = new(Screen.Height * aspect, Screen.Height);
        foreach (Puppet puppet in _shown)
            puppet.Model.Hips = (view.OnScreen(puppet.Fighter.Joint(Rig.Pelvis)) - new Vector2(0.5f)) * screen;
    }

    /// <summary>Finds all robots that can be shown.</summary>
    void Gather(SceneParts scene)
    {
        IsComplete = true;
        _shown.Clear();
        bool isTitle = scene.Camera?.Node.Get<TitleTeam>() != null;         // appears without its robots first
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
        foreach (var (puppet, shine) in _openings)
            if (!_shown.Contains(puppet))
            {
                shine.Remove();
                _openings.Remove(puppet);
            }
        foreach (Model gone in _puppets.Keys.Where(model => !model.Alive).ToArray())
            if (_puppets.Remove(gone, out Puppet? left))
            {
                _blows.Remove(left);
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
            puppet.Fighter.Face(rival?.Fighter);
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
        foreach (Puppet puppet in _shown.OrderBy(puppet => puppet.Fighter.Blow != null))     // a robot that strikes another one is moved after it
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
        Robot? robot = CacheOf(model).Take(model.Path);     // even if its puppet exists, so that the cache keeps the robot
        if (_puppets.TryGetValue(model, out Puppet? known))
            return known;

        return robot == null ? null : _puppets[model] = new(model, robot, content);
    }

    /// <summary>The nearest robot that faces the other way, preferably one that is not leaving the ring.</summary>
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
                effects.Play(cue, puppet.Fighter);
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

    /// <summary>Lights the floor under a rival while it rests and can be hit.</summary>
    void ShowOpening(Puppet puppet)
    {
        if (puppet.Telegraph.IsOpen && !_openings.ContainsKey(puppet))
            _openings[puppet] = effects.Play("opening", Spot.On(puppet.Fighter, Rig.Pelvis), puppet.Fighter, lasts: float.MaxValue);
        else if (!puppet.Telegraph.IsOpen && _openings.Remove(puppet, out Effect? shine))
            shine.Remove();         // at once: a special moves the robot elsewhere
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
