/*
 * Keeps a camera circling a point and lets swipes drive it. InitCameraController has to come
 * first: it stores the touch area, the distance and the first inclination, from which
 * SnapCameraController later places the camera anew. OnStep then reads the gesture, turns it into
 * a state and two angular speeds, and ends with the inherited Turn. The speeds and m_fTheta are
 * inherited too, so this class steers by setting them.
 */
namespace Clankdown.Compatibility;

/// <summary>Leads a camera round a point: slowly by itself, faster by a swipe, and never too high or too low.</summary>
public sealed class CameraRotationController : SwipeController
{
    internal const float Round = -5;                        // degrees per second while nobody touches the screen
    const float FirstSpeed = 5;

    float m_fInclinationAngleAtStart, m_fCameraToLookAtZoomedOutDistance;
    (float Left, float Bottom, float Right, float Top) _reach;

    public CameraRotationController() => m_fAngularSpeedHorz = FirstSpeed;

    public eMenu3DCameraState Menu3DCamState { get; set; }
    protected override float ThetaLimitBelow => 5;

    public new void InitCameraController(Vector3 lookAt, float left, float bottom, float right, float top)
    {
        _reach = (left, bottom, right, top);
        InitSwipeController(lookAt, left, bottom, right, top);
        Node.World = m_Vect3_CameraPositionAtStart;
        // Has to be set before the next line, because Inclination divides by this distance.
        m_fCameraToLookAtZoomedOutDistance = Vector3.Distance(Node.World, lookAt);
        m_fTheta = m_fInclinationAngleAtStart = Inclination;
        ContinueCameraRotation();
    }

    /// <summary>Goes to the side on which the point lies, at its first height.</summary>
    public void SnapCameraController(Vector3 point)
    {
        Vector3 look = m_Vec3LookAtPos;
        Vector2 way = new(point.X - look.X, point.Z - look.Z);
        // A point straight above or below the centre gives no direction, and normalizing a zero
        // vector would give NaN; the camera then goes right over the centre.
        way = way.Length() > 1e-5f ? Vector2.Normalize(way) : default;
        // The cosine leaves the level part of the distance: 10 at 30 degrees gives about 8.66.
        way *= m_fCameraToLookAtZoomedOutDistance * MathF.Cos(float.DegreesToRadians(m_fInclinationAngleAtStart));
        Node.World = new(look.X + way.X, m_Vect3_CameraPositionAtStart.Y, look.Z + way.Y);
        m_fTheta = Inclination;
        InitSwipeController(m_Vec3LookAtPos, _reach.Left, _reach.Bottom, _reach.Right, _reach.Top);
        ContinueCameraRotation();
    }

    public void StopCameraRotation() => m_fAngularSpeedVert = 0;

    public void ContinueCameraRotation() => (Menu3DCamState, m_fAngularSpeedHorz, m_fAngularSpeedVert) = (eMenu3DCameraState.FREE_ROTATION, Round, 0);

    public eMenu3DCameraState Get3DCameraRotationState() => Menu3DCamState;

    float Inclination => float.RadiansToDegrees(MathF.Atan2(Node.World.Y - m_Vec3LookAtPos.Y, m_fCameraToLookAtZoomedOutDistance));

    protected override void OnStep()
    {
        // && binds before ||, so a disabled controller always stops here, while a disabled or
        // missing camera does so only outside SPECIAL_CAMERA.
        if (!IsSwipeControllerEnabled || Menu3DCamState != eMenu3DCameraState.SPECIAL_CAMERA && Node.Get<Camera>() is not { Enabled: true })
            return;

        ProcessInputForSwipe();
        ChangeCameraStateBasedOnSwipe();
        Turn();
    }

    void ChangeCameraStateBasedOnSwipe()
    {
        float dt = Clock.Game.Step;
        switch (SwipeState)
        {
            case eSwipeState.START_SWIPE or eSwipeState.IN_SWIPE:
                Push(m_Vect2_SwipePositionDelta);
                Menu3DCamState = eMenu3DCameraState.SWIPE_CONTROLLED;
                return;
            case eSwipeState.PINCH_START or eSwipeState.PINCH_CONTINUE or eSwipeState.PINCH_ZOOM_OUT or eSwipeState.PINCH_ZOOM_IN:
                Menu3DCamState = eMenu3DCameraState.PINCH_CONTROLLED;
                break;
            // Without a touch the special camera keeps its state and speeds; any other gesture
            // takes the state away from it.
            case eSwipeState.NO_INPUT when Menu3DCamState == eMenu3DCameraState.SPECIAL_CAMERA:
                return;
            default:
                Menu3DCamState = eMenu3DCameraState.FREE_ROTATION;
                break;
        }
        // Takes off a share and keeps the direction: with a drag of 0.1, -5 becomes -4.5. At or
        // below the least speed nothing more is taken off.
        m_fAngularSpeedHorz = Slow(m_fAngularSpeedHorz, m_fMinAngularSpeedHorz, m_fDragCoeff_Horz * dt);
        m_fAngularSpeedVert = Slow(m_fAngularSpeedVert, m_fMinAngularSpeedVert, m_fDragCoeff_Vert * dt);
    }

    /// <summary>Slows a turning camera down, but never to a standstill.</summary>
    static float Slow(float speed, float least, float drag) => MathF.Abs(speed) > least ? speed - speed * drag : speed;
}

/// <summary>What moves the camera of the menu's 3D scene.</summary>
public enum eMenu3DCameraState { NULL, SWIPE_CONTROLLED, FREE_ROTATION, SPECIAL_CAMERA, PINCH_CONTROLLED }
