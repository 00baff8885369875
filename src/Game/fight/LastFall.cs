using System.Numerics;
using static Clankdown.Rules.eCharacterState;

namespace Clankdown.Game;

/// <summary>The staging of the fall that ends a fight: the music is muted until the robot lies still, and the camera comes nearer.</summary>
public sealed class LastFall : Component
{
    const float Seconds = 2.4f;     // until the camera is there
    const float Towards = 0.15f;    // the camera aims this share of the way from their middle towards the falling robot
    const float Nearness = 0.85f;
    const float Height = 0.95f;
    const float Middle = 1.25f;     // metres from the middle of the ring within which the camera need not turn
    const float Round = 28;         // degrees that it turns around the two robots when they are near the edge
    const float Up = 8, Down = -2;  // degrees: the camera looks past the winner from above, and up at a loser who falls towards it
    const float GaspSeconds = 0.7f;
    const float StillSeconds = 0.4f;        // at the end of the fall's clip; a press leads on then

    AnimationController _robot = null!;
    GameCamera _camera = null!;
    double _begin;
    float _side, _point, _height, _least, _most, _murmur;
    Vector2 _from, _turn;           // degrees: round the two, and down
    IngameNotificationController? _banners;
    Speaker? _crowd;                // the arena's crowd noise

    /// <summary>Runs before the robot, which notices in the same step that its fall is over.</summary>
    protected override int Order => -1;

    bool IsStill => _robot.Phase == RobotPhase.Falling && _robot.animState is { } fall && fall.Time >= fall.Clip.Length - StillSeconds;

    internal static void Begin(AnimationController robot, IngameNotificationController? banners)
    {
        if (GameCamera.InScene is not { } camera || camera.Node.Get<LastFall>() != null)
            return;

        LastFall fall = camera.Node.Add<LastFall>();
        fall._robot = robot;
        fall._camera = camera;
        fall._begin = Clock.Game.Now;
        fall._side = robot.IsPlayers ? -1 : 1;
        fall._point = camera.distFactor;
        fall._height = camera.yOffset;
        fall._least = camera.rMin;
        fall._most = camera.rMax;
        fall._from = new Vector2(camera.Theta_Deg, camera.Phi_Deg);
        fall._turn = Turn(camera, fall._side);
        fall._banners = banners;
        fall._crowd = Node.Named("crowd")?.Get<Speaker>();
        fall._murmur = fall._crowd?.Volume ?? 0;
        fall.HoldBreath();
    }

    protected override void OnStep()
    {
        if (IsStill && App.Current.Input.PressedAny)
            _robot.ClipPlayer.Stop();
        if (_robot.state is FallDown or FallBackReaction or FallChestReaction || _robot.state.IsCorpse())
        {
            Film(Ease.InOut(Math.Min(Clock.Game.Since(_begin) / Seconds, 1)));
            return;
        }
        _banners?.EndLastCall();
        Remove();       // a skill has revived the robot: the fight goes on
    }

    protected override void OnDestroy()
    {
        Film(0);
        Breathe();
    }

    /// <summary>Silences everything except for a gasp of the crowd and the heartbeat of the falling robot.</summary>
    void HoldBreath()
    {
        Sounds.Music.Paused = true;
        _crowd?.Volume = 0;
        Sounds.Play(RingSounds.Crowd, "crowd_gasp");
        Sounds.Play("Specials_Sounds", "X5_sfx_sp_grungy_slow_motion");
        After(GaspSeconds, BeatHeart);
    }

    void BeatHeart() => Sounds.Play(RingSounds.Crowd, "last_heartbeat");

    /// <summary>Music and crowd are heard again.</summary>
    internal void Breathe()
    {
        Sounds.Music.Paused = false;
        _crowd?.Volume = _murmur;
        Cancel(BeatHeart);
    }

    /// <summary>Near the edge the camera comes from the ring's middle: past the winner, or from where the robot is falling to.</summary>
    /// <param name="side">-1 if the player's robot falls, 1 if the rival's does.</param>
    static Vector2 Turn(GameCamera camera, float side)
    {
        if (camera is not { Robot1: { } player, Robot2: { } rival })
            return default;

        Vector3 middle = (player.World + rival.World) / 2;
        Vector3 towardsRival = Vector3.Normalize(rival.World - player.World);
        float outwards = Vector3.Dot(middle, towardsRival);
        if (MathF.Abs(outwards) < Middle)
            return default;

        return new Vector2(Round * MathF.Sign(outwards), outwards * side > 0 ? Up : Down);
    }

    void Film(float way)
    {
        _camera.Theta_Deg = _from.X + _turn.X * way;
        _camera.Phi_Deg = _from.Y + _turn.Y * way;
        _camera.distFactor = _point + _side * Towards * way;
        _camera.yOffset = float.Lerp(_height, Height, way);
        float near = float.Lerp(1, Nearness, way);
        _camera.rMin = _least * near;
        _camera.rMax = _most * near;
    }
}
