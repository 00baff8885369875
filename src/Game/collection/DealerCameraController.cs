/*
 * Turns swipes into two angular speeds and moves the camera round a point with them.
 * InitCameraController puts the camera at its starting place and must run after OnCreate, which
 * remembers that place. From then on each step reads the swipe, changes the speeds and turns the
 * camera, as long as swiping is enabled and the camera is on.
 */
using System.Numerics;

namespace Clankdown.Game;

/// <summary>The showcase's camera: a swipe leads it round the robot, and it runs on a little.</summary>
public sealed class DealerCameraController : SwipeController
{
    const float m_fAngularAccelerationFactor = 30;             // speed that a unit of swipe gives in a second
    /// <summary>
    /// Share of the speed lost in a second. Sideways, a released swipe of 60 degrees a second takes
    /// about six seconds to fall below 5 and stop.
    /// </summary>
    const float m_fDragCoeff_Horz = 0.4f, m_fDragCoeff_Vert = 0.8f;
    const float m_fMinAngularSpeedHorz = 5, m_fMaxAngularSpeedHorz = 60;
    const float m_fMinAngularSpeedVert = 5, m_fMaxAngularSpeedVert = 30;
    const float m_fThetaLimitAbove = -20, m_fThetaLimitBelow = 15;
    const float Round = -5;

    Vector3 m_Vect3_CameraPositionAtStart;

    /// <summary>Degrees a second.</summary>
    public float m_fAngularSpeedHorz { get; private set; }
    public float m_fAngularSpeedVert { get; private set; }

    /// <summary>How far it has gone up or down.</summary>
    public float m_fTheta { get; private set; }

    /// <summary>Off while something else moves the camera.</summary>
    public bool rotateCamera { get; set; } = true;

    public void InitCameraController(Vector3 lookAt, float fleftOffset, float fbottomOffset, float frightOffset, float ftopOffset)
    {
        InitSwipeController(lookAt, fleftOffset, fbottomOffset, frightOffset, ftopOffset);
        // Back to the remembered place first, so that a second call starts from the same view and
        // not from where the last swipe ended.
        Node.World = m_Vect3_CameraPositionAtStart;
        Node.LookAt(lookAt);
        m_fTheta = float.RadiansToDegrees(MathF.Atan2(Node.World.Y - lookAt.Y, Vector3.Distance(Node.World, lookAt)));
        StopCameraController();
    }

    /// <summary>Looks higher or lower from now on.</summary>
    public void RaiseLookAt(float way) => m_Vec3LookAtPos += Vector3.UnitY * way;

    /// <summary>
    /// Clears the speeds only; the next swipe builds them up again.
    /// </summary>
    public void StopCameraController() => (m_fAngularSpeedHorz, m_fAngularSpeedVert) = (0, 0);
    public void ContinueCameraController() => (m_fAngularSpeedHorz, m_fAngularSpeedVert) = (Round, 0);

    protected override void OnCreate() => m_Vect3_CameraPositionAtStart = Node.World;

    protected override void OnStep()
    {
        if (!IsSwipeControllerEnabled || Node.Get<Camera>() is not { Enabled: true })
            return;
        // The order matters: the speeds use the swipe just read, and the turn uses the new speeds.
        ProcessInputForSwipe();
        ChangeSpeeds();
        Turn();
    }

    void ChangeSpeeds()
    {
        float dt = Clock.Game.Step;
        if (SwipeState is eSwipeState.START_SWIPE or eSwipeState.IN_SWIPE)
        {
            // The swipe accelerates and drag works against it. From rest, a delta of 2 gives a
            // push of 60, so a step of 0.02 seconds adds 1.2 degrees a second.
            Vector2 push = m_Vect2_SwipePositionDelta * m_fAngularAccelerationFactor;
            m_fAngularSpeedHorz = Limit(m_fAngularSpeedHorz + (push.X - m_fDragCoeff_Horz * m_fAngularSpeedHorz) * dt, m_fMaxAngularSpeedHorz);
            m_fAngularSpeedVert = Limit(m_fAngularSpeedVert + (push.Y - m_fDragCoeff_Vert * m_fAngularSpeedVert) * dt, m_fMaxAngularSpeedVert);
        }
        else if (SwipeState is eSwipeState.NO_INPUT or eSwipeState.END_SWIPE or eSwipeState.TAP)
        {
            m_fAngularSpeedHorz -= m_fAngularSpeedHorz * m_fDragCoeff_Horz * dt;
            m_fAngularSpeedVert -= m_fAngularSpeedVert * m_fDragCoeff_Vert * dt;
            // Drag alone only shrinks the speed and would never bring it to zero, so a slow turn
            // is cut off here.
            if (MathF.Abs(m_fAngularSpeedHorz) < m_fMinAngularSpeedHorz)
                m_fAngularSpeedHorz = 0;
            if (MathF.Abs(m_fAngularSpeedVert) > m_fMinAngularSpeedVert)       // up and down stops with the finger
                m_fAngularSpeedVert = 0;
        }
    }

    void Turn()
    {
        float dt = Clock.Game.Step, theta = m_fTheta + m_fAngularSpeedVert * dt;
        // At a limit the outward speed is dropped but the way back stays open: 14.9 degrees at
        // speed 30 and a step of 0.02 gives 15.5, which becomes 15 with speed 0.
        m_fTheta = Math.Clamp(theta, m_fThetaLimitAbove, m_fThetaLimitBelow);
        if (theta < m_fThetaLimitAbove)
            m_fAngularSpeedVert = Math.Max(0, m_fAngularSpeedVert);
        else if (theta > m_fThetaLimitBelow)
            m_fAngularSpeedVert = Math.Min(0, m_fAngularSpeedVert);
        if (!rotateCamera)
            return;

        Node.Orbit(m_Vec3LookAtPos, -Vector3.UnitY, m_fAngularSpeedHorz * dt);      // what is seen follows the finger
        // The axis is level and at right angles to the view, taken after the sideways turn.
        Node.Orbit(m_Vec3LookAtPos, Vector3.Cross(Node.Forward, Vector3.UnitY), m_fAngularSpeedVert * dt);
        // Aims again at the point, which RaiseLookAt may have moved since the last step.
        Node.LookAt(m_Vec3LookAtPos);
    }

    /// <summary>
    /// Keeps the sign and limits the size; most must not be negative, or Math.Clamp throws.
    /// </summary>
    static float Limit(float speed, float most) => Math.Clamp(speed, -most, most);
}
