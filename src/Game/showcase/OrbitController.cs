using System.Numerics;

namespace Clankdown.Game;

/// <summary>An orbit camera: swipes turn it round a point, with limits up and down.</summary>
/// <param name="thetaLimitBelow">The lower limit in degrees.</param>
public abstract class OrbitController(float thetaLimitBelow) : SwipeController
{
    protected const float m_fDragCoeff_Horz = 0.4f, m_fDragCoeff_Vert = 0.8f;
    protected const float m_fMinAngularSpeedHorz = 5, m_fMinAngularSpeedVert = 5;
    protected internal const float Round = -5;                          // degrees per second while nobody touches the screen

    const float AngularAccelerationFactor = 30;             // speed gained per second and unit of swipe
    const float MaxAngularSpeedHorz = 60, MaxAngularSpeedVert = 30;
    const float ThetaLimitAbove = -20;

    /// <summary>The speed in degrees a second.</summary>
    public float m_fAngularSpeedHorz { get; protected internal set; }
    public float m_fAngularSpeedVert { get; protected internal set; }

    /// <summary>How far the camera has turned up or down, in degrees.</summary>
    public float m_fTheta { get; protected set; }

    protected Vector3 m_Vect3_CameraPositionAtStart { get; private set; }

    protected override void OnCreate() => m_Vect3_CameraPositionAtStart = Node.World;

    /// <summary>Pushes the camera by the finger's movement in this step.</summary>
    protected void Push()
    {
        float dt = Clock.Game.Step;
        Vector2 push = m_Vect2_SwipePositionDelta * AngularAccelerationFactor;
        m_fAngularSpeedHorz = Limit(m_fAngularSpeedHorz + (push.X - m_fDragCoeff_Horz * m_fAngularSpeedHorz) * dt, MaxAngularSpeedHorz);
        m_fAngularSpeedVert = Limit(m_fAngularSpeedVert + (push.Y - m_fDragCoeff_Vert * m_fAngularSpeedVert) * dt, MaxAngularSpeedVert);
    }

    /// <param name="isFree">False while something else moves the camera. Then only its speeds are updated.</param>
    protected void Turn(bool isFree = true)
    {
        float dt = Clock.Game.Step, theta = m_fTheta + m_fAngularSpeedVert * dt;
        m_fTheta = Math.Clamp(theta, ThetaLimitAbove, thetaLimitBelow);
        if (theta < ThetaLimitAbove)
            m_fAngularSpeedVert = Math.Max(0, m_fAngularSpeedVert);
        else if (theta > thetaLimitBelow)
            m_fAngularSpeedVert = Math.Min(0, m_fAngularSpeedVert);
        if (!isFree)
            return;

        Node.Orbit(m_Vec3LookAtPos, -Vector3.UnitY, m_fAngularSpeedHorz * dt);      // negative, so that the scene follows the finger
        Node.Orbit(m_Vec3LookAtPos, Vector3.Cross(Node.Forward, Vector3.UnitY), m_fAngularSpeedVert * dt);
        Node.LookAt(m_Vec3LookAtPos);
    }

    static float Limit(float speed, float most) => Math.Clamp(speed, -most, most);
}
