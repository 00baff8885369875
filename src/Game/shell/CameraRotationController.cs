using System.Numerics;

namespace Clankdown.Game;

/// <summary>Leads a camera round a point: slowly by itself, faster by a swipe, and never too high or too low.</summary>
public sealed class CameraRotationController : SwipeController
{
    const float m_fAngularAccelerationFactor = 30;             // speed that a unit of swipe gives in a second
    const float m_fDragCoeff_Horz = 0.4f, m_fDragCoeff_Vert = 0.8f;
    const float m_fMinAngularSpeedHorz = 5, m_fMaxAngularSpeedHorz = 60;
    const float m_fMinAngularSpeedVert = 5, m_fMaxAngularSpeedVert = 30;
    const float m_fThetaLimitAbove = -20, m_fThetaLimitBelow = 5;
    const float Round = -5;                                    // degrees a second without a finger

    Vector3 m_Vect3_CameraPositionAtStart;
    float m_fInclinationAngleAtStart, m_fCameraToLookAtZoomedOutDistance;

    public float m_fAngularSpeedHorz { get; private set; } = 5;
    public float m_fAngularSpeedVert { get; private set; }

    /// <summary>How far it has gone up or down.</summary>
    public float m_fTheta { get; private set; }

    public eMenu3DCameraState Menu3DCamState { get; set; }

    public void InitCameraController(Vector3 lookAt, float left, float bottom, float right, float top)
    {
        InitSwipeController(lookAt, left, bottom, right, top);
        Node.World = m_Vect3_CameraPositionAtStart;
        m_fCameraToLookAtZoomedOutDistance = Vector3.Distance(Node.World, lookAt);
        m_fTheta = m_fInclinationAngleAtStart = Inclination;
        ContinueCameraRotation();
    }

    /// <summary>Goes to the side on which the point lies, at its first height.</summary>
    public void SnapCameraController(Vector3 point)
    {
        Vector3 look = m_Vec3LookAtPos;
        Vector2 way = new(point.X - look.X, point.Z - look.Z);
        way = way.Length() > 1e-5f ? Vector2.Normalize(way) : default;
        way *= m_fCameraToLookAtZoomedOutDistance * MathF.Cos(float.DegreesToRadians(m_fInclinationAngleAtStart));
        Node.World = new(look.X + way.X, m_Vect3_CameraPositionAtStart.Y, look.Z + way.Y);
        m_fTheta = Inclination;
        InitSwipeController();
        ContinueCameraRotation();
    }

    public void StopCameraRotation() => m_fAngularSpeedVert = 0;

    public void ContinueCameraRotation() => (Menu3DCamState, m_fAngularSpeedHorz, m_fAngularSpeedVert) = (eMenu3DCameraState.FREE_ROTATION, Round, 0);

    public eMenu3DCameraState Get3DCameraRotationState() => Menu3DCamState;

    float Inclination => float.RadiansToDegrees(MathF.Atan2(Node.World.Y - m_Vec3LookAtPos.Y, m_fCameraToLookAtZoomedOutDistance));

    protected override void OnCreate() => m_Vect3_CameraPositionAtStart = Node.World;

    protected override void OnStep()
    {
        if (!IsSwipeControllerEnabled || Menu3DCamState != eMenu3DCameraState.SPECIAL_CAMERA && Node.Get<Camera>() is not { Enabled: true })
            return;
        ProcessInputForSwipe();
        ChangeCameraStateBasedOnSwipe();
        RotateCameraAboutBothAxis();
    }

    void ChangeCameraStateBasedOnSwipe()
    {
        float dt = Clock.Game.Step;
        switch (SwipeState)
        {
            case eSwipeState.START_SWIPE or eSwipeState.IN_SWIPE:
                Vector2 push = m_Vect2_SwipePositionDelta * m_fAngularAccelerationFactor;
                m_fAngularSpeedHorz = Limit(m_fAngularSpeedHorz + (push.X - m_fDragCoeff_Horz * m_fAngularSpeedHorz) * dt, m_fMaxAngularSpeedHorz);
                m_fAngularSpeedVert = Limit(m_fAngularSpeedVert + (push.Y - m_fDragCoeff_Vert * m_fAngularSpeedVert) * dt, m_fMaxAngularSpeedVert);
                Menu3DCamState = eMenu3DCameraState.SWIPE_CONTROLLED;
                return;
            case eSwipeState.PINCH_START or eSwipeState.PINCH_CONTINUE or eSwipeState.PINCH_ZOOM_OUT or eSwipeState.PINCH_ZOOM_IN:
                Menu3DCamState = eMenu3DCameraState.PINCH_CONTROLLED;
                break;
            case eSwipeState.NO_INPUT when Menu3DCamState == eMenu3DCameraState.SPECIAL_CAMERA:
                return;
            default:
                Menu3DCamState = eMenu3DCameraState.FREE_ROTATION;
                break;
        }
        m_fAngularSpeedHorz = Slow(m_fAngularSpeedHorz, m_fMinAngularSpeedHorz, m_fDragCoeff_Horz * dt);
        m_fAngularSpeedVert = Slow(m_fAngularSpeedVert, m_fMinAngularSpeedVert, m_fDragCoeff_Vert * dt);
    }

    void RotateCameraAboutBothAxis()
    {
        float dt = Clock.Game.Step, theta = m_fTheta + m_fAngularSpeedVert * dt;
        m_fTheta = Math.Clamp(theta, m_fThetaLimitAbove, m_fThetaLimitBelow);
        if (theta < m_fThetaLimitAbove)
            m_fAngularSpeedVert = Math.Max(0, m_fAngularSpeedVert);
        else if (theta > m_fThetaLimitBelow)
            m_fAngularSpeedVert = Math.Min(0, m_fAngularSpeedVert);

        Node.Orbit(m_Vec3LookAtPos, -Vector3.UnitY, m_fAngularSpeedHorz * dt);      // what is seen follows the finger
        Node.Orbit(m_Vec3LookAtPos, Vector3.Cross(Node.Forward, Vector3.UnitY), m_fAngularSpeedVert * dt);
        Node.LookAt(m_Vec3LookAtPos);
    }

    static float Limit(float speed, float most) => Math.Clamp(speed, -most, most);

    /// <summary>It never comes to rest.</summary>
    static float Slow(float speed, float least, float drag) => MathF.Abs(speed) > least ? speed - speed * drag : speed;
}
