using System.Numerics;
using static Clankdown.Rules.eCharacterState;

namespace Clankdown.Game;

/// <summary>The staging of the fall that ends a fight: the music is muted until the robot lies still, and the camera comes nearer.</summary>
public sealed class LastFall : Component
{
    const float CameraSeconds = 2.4f;       // until the camera is there
    const float TowardsLoser = 0.15f;       // how far its aim moves from the middle between the robots to the loser, as a share of their distance
    const float Height = 0.95f;             // of its aim, in metres
    const float Distance = 0.85f;           // of the usual
    const float EdgeBegins = 1.25f;         // metres from the middle of the ring: farther out, the camera also turns
    const float TurnAtEdge = 28;            // degrees around the two robots
    const float FromAbove = 8, FromBelow = -2;      // degrees: past the winner it looks down, at a loser who falls towards it a little up
    const float GaspSeconds = 0.7f;

    readonly AnimationController _robot;
    readonly GameCamera _camera;
    readonly IngameNotificationController _banners;
    readonly double _began = Clock.Game.Now;
    readonly float _loser;              // where the camera's aim moves: -1 to the player's robot, 1 to the rival's
    readonly CameraSettings _usual;
    readonly Vector2 _turn;             // degrees: around the robots, and down
    readonly Speaker? _crowd = Node.Named("crowd")?.Get<Speaker>();     // the arena's crowd noise
    readonly float _crowdVolume;

    LastFall(AnimationController robot, GameCamera camera, IngameNotificationController banners)
    {
        (_robot, _camera, _banners) = (robot, camera, banners);
        _loser = robot.IsPlayers ? -1 : 1;
        _usual = new(camera.Theta_Deg, camera.Phi_Deg, camera.distFactor, camera.yOffset, camera.rMin, camera.rMax);
        _turn = Turn(camera, _loser);
        _crowdVolume = _crowd?.Volume ?? 0;
    }

    internal static void Begin(AnimationController robot, GameCamera camera, IngameNotificationController banners)
    {
        if (camera.Node.Get<LastFall>() == null)
            camera.Node.Add(new LastFall(robot, camera, banners));
    }

    protected override void OnCreate() => Mute();

    protected override void OnStep()
    {
        if (_robot.state is FallDown or FallBackReaction or FallChestReaction || _robot.state.IsCorpse())
        {
            Film(Ease.InOut(Math.Min(Clock.Game.Since(_began) / CameraSeconds, 1)));
            return;
        }
        _banners.EndLastCall();
        Remove();       // a skill has revived the robot: the fight goes on
    }

    protected override void OnDestroy()
    {
        Film(0);
        Unmute();
    }

    /// <summary>Silences everything except for a gasp of the crowd and the heartbeat of the falling robot.</summary>
    void Mute()
    {
        Sounds.Music.Paused = true;
        _crowd?.Volume = 0;
        Sounds.Play("crowd_gasp");
        Sounds.Play("X5_sfx_sp_grungy_slow_motion");
        After(GaspSeconds, PlayHeartbeat);
    }

    void PlayHeartbeat() => Sounds.Play("last_heartbeat");

    /// <summary>Music and crowd are heard again.</summary>
    internal void Unmute()
    {
        Sounds.Music.Paused = false;
        _crowd?.Volume = _crowdVolume;
        Cancel(PlayHeartbeat);
    }

    /// <summary>
    /// How far the camera turns. If the robots are near the edge, it turns until it films them from the ring's middle:
    /// past the winner, or from where the loser is falling to.
    /// </summary>
    static Vector2 Turn(GameCamera camera, float loser)
    {
        if (camera is not { Robot1: { } player, Robot2: { } rival })
            return default;

        Vector3 middle = (player.World + rival.World) / 2;
        Vector3 towardsRival = Vector3.Normalize(rival.World - player.World);
        float outwards = Vector3.Dot(middle, towardsRival);
        if (MathF.Abs(outwards) < EdgeBegins)
            return default;

        return new Vector2(TurnAtEdge * MathF.Sign(outwards), outwards * loser > 0 ? FromAbove : FromBelow);
    }

    /// <param name="share">0: as usual; 1: the end of the camera's move.</param>
    void Film(float share)
    {
        _camera.Theta_Deg = _usual.Around + _turn.X * share;
        _camera.Phi_Deg = _usual.Down + _turn.Y * share;
        _camera.distFactor = _usual.Aim + _loser * TowardsLoser * share;
        _camera.yOffset = float.Lerp(_usual.Height, Height, share);
        float distance = float.Lerp(1, Distance, share);
        _camera.rMin = _usual.Nearest * distance;
        _camera.rMax = _usual.Farthest * distance;
    }

    /// <summary>The settings of the fight's camera that change during the fall.</summary>
    readonly record struct CameraSettings(float Around, float Down, float Aim, float Height, float Nearest, float Farthest);
}
