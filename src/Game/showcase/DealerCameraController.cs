using System.Numerics;

namespace Clankdown.Game;

/// <summary>The showcase's orbit camera: a swipe turns it round the robot, with some inertia.</summary>
public class DealerCameraController : Component
{
    /// <summary>The minimum height of the camera above the floor.</summary>
    public const float Lowest = 0.25f;
    protected const float m_fDragCoeff_Horz = 0.4f, m_fDragCoeff_Vert = 0.8f;
    protected const float m_fMinAngularSpeedHorz = 5, m_fMinAngularSpeedVert = 5;
    const float AngularAccelerationFactor = 30;             // speed gained per second and unit of swipe
    const float MaxAngularSpeedHorz = 60, MaxAngularSpeedVert = 30;
    const float ThetaLimitAbove = -20;

    protected internal Vector3 m_Vec3LookAtPos;
    Vector2 _leftBottom, _rightTop;                         // the part of the screen where swipes count

    /// <summary>Whether the player can turn the camera. False while an animation moves it.</summary>
    public bool rotateCamera { get; set; } = true;
    public bool IsSwipeControllerEnabled { get; private set; }
    /// <summary>The speed in degrees a second.</summary>
    public float m_fAngularSpeedHorz { get; set; }
    public float m_fAngularSpeedVert { get; set; }
    /// <summary>How far the camera has turned up or down, in degrees.</summary>
    public float m_fTheta { get; protected set; }
    protected Vector3 m_Vect3_CameraPositionAtStart { get; private set; }
    /// <summary>The lower limit in degrees.</summary>
    protected virtual float ThetaLimitBelow => 15;

    /// <summary>Looks at a point from where the camera stood at first. Swipes count in a rectangle around it, see <see cref="ReDefineSwipeController"/>.</summary>
    public void InitCameraController(Vector3 lookAt, float left, float bottom, float right, float top)
    {
        Node.World = m_Vect3_CameraPositionAtStart;
        InitSwipeController(lookAt, left, bottom, right, top);
        m_fTheta = float.RadiansToDegrees(MathF.Atan2(Node.World.Y - lookAt.Y, Vector3.Distance(Node.World, lookAt)));
        m_fAngularSpeedHorz = 0;
        m_fAngularSpeedVert = 0;
    }

    /// <summary>The same from where the camera stands now.</summary>
    public void InitSwipeController(Vector3 lookAt, float left, float bottom, float right, float top)
    {
        m_Vec3LookAtPos = lookAt;
        Node.LookAt(lookAt);
        ReDefineSwipeController(left, bottom, right, top);
    }

    /// <summary>Changes the rectangle, which is given by its distances from the point, along the camera's right and up.</summary>
    public void ReDefineSwipeController(float left, float bottom, float right, float top)
    {
        _leftBottom = Project(left, bottom);
        _rightTop = Project(right, top);
        StartSwipeController();
    }

    public void StartSwipeController() => IsSwipeControllerEnabled = true;

    public void StopSwipeController() => IsSwipeControllerEnabled = false;

    public bool CheckInputInRange(float x, float y) => x >= _leftBottom.X && x <= _rightTop.X && y >= _leftBottom.Y && y <= _rightTop.Y;

    /// <summary>Moves the point that the camera looks at up or down.</summary>
    public void RaiseLookAt(float way) => m_Vec3LookAtPos += Vector3.UnitY * way;

    protected override void OnCreate() => m_Vect3_CameraPositionAtStart = Node.World;

    protected override void OnStep()
    {
        if (!IsSwipeControllerEnabled || Node.Get<Camera>() is not { Enabled: true })
            return;

        if (App.Current.Input.Touch is { Phase: not TouchPhase.Ended } finger && CheckInputInRange(finger.Position.X, finger.Position.Y))
            Push(finger.Delta);
        else
            SlowDown();
        if (Node.World.Y <= Lowest)
            m_fAngularSpeedVert = Math.Min(0, m_fAngularSpeedVert);
        Turn();
    }

    /// <summary>Pushes the camera by the finger's movement in this step.</summary>
    protected void Push(Vector2 movement)
    {
        float dt = Clock.Game.Step;
        Vector2 push = movement * AngularAccelerationFactor;
        m_fAngularSpeedHorz = Limit(m_fAngularSpeedHorz + (push.X - m_fDragCoeff_Horz * m_fAngularSpeedHorz) * dt, MaxAngularSpeedHorz);
        m_fAngularSpeedVert = Limit(m_fAngularSpeedVert + (push.Y - m_fDragCoeff_Vert * m_fAngularSpeedVert) * dt, MaxAngularSpeedVert);
    }

    protected void Turn()
    {
        float dt = Clock.Game.Step;
        float theta = m_fTheta + m_fAngularSpeedVert * dt;
        m_fTheta = Math.Clamp(theta, ThetaLimitAbove, ThetaLimitBelow);
        if (theta < ThetaLimitAbove)
            m_fAngularSpeedVert = Math.Max(0, m_fAngularSpeedVert);
        else if (theta > ThetaLimitBelow)
            m_fAngularSpeedVert = Math.Min(0, m_fAngularSpeedVert);
        if (!rotateCamera)
            return;

        Node.Orbit(m_Vec3LookAtPos, -Vector3.UnitY, m_fAngularSpeedHorz * dt);      // negative, so that the scene follows the finger
        Node.Orbit(m_Vec3LookAtPos, Vector3.Cross(Node.Forward, Vector3.UnitY), m_fAngularSpeedVert * dt);
        Node.LookAt(m_Vec3LookAtPos);
    }

    void SlowDown()
    {
        float dt = Clock.Game.Step;
        m_fAngularSpeedHorz -= m_fAngularSpeedHorz * m_fDragCoeff_Horz * dt;
        m_fAngularSpeedVert -= m_fAngularSpeedVert * m_fDragCoeff_Vert * dt;
        if (MathF.Abs(m_fAngularSpeedHorz) < m_fMinAngularSpeedHorz)
            m_fAngularSpeedHorz = 0;
        if (MathF.Abs(m_fAngularSpeedVert) > m_fMinAngularSpeedVert)       // unlike sideways, only slow movement has inertia
            m_fAngularSpeedVert = 0;
    }

    Vector2 Project(float right, float up)
    {
        Vector3 seen = Node.Own<Camera>().ToScreen(m_Vec3LookAtPos + Node.Right * right + Node.Up * up);
        return new(seen.X, seen.Y);
    }

    static float Limit(float speed, float most) => Math.Clamp(speed, -most, most);
}
