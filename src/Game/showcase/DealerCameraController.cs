using System.Numerics;

namespace Clankdown.Game;

/// <summary>The showcase's orbit camera: a swipe turns it round the robot, with some inertia.</summary>
public sealed class DealerCameraController() : OrbitController(ThetaLimitBelow)
{
    /// <summary>The minimum height of the camera above the floor.</summary>
    public const float Lowest = 0.25f;

    const float ThetaLimitBelow = 15;

    /// <summary>Whether the player can turn the camera. False while an animation moves it.</summary>
    public bool rotateCamera { get; set; } = true;

    /// <summary>Where the robot stands.</summary>
    public Node? robotTrans { get; private set; }

    public float m_fCameraToLookAtObjDistance { get; private set; }

    public void InitCameraController(Node robotTrans, Vector3 lookAt, float fleftOffset, float fbottomOffset, float frightOffset, float ftopOffset)
    {
        this.robotTrans = robotTrans;
        InitCameraController(lookAt, fleftOffset, fbottomOffset, frightOffset, ftopOffset);
    }

    /// <summary>Starts again with the same robot.</summary>
    public void InitCameraController(Vector3 lookAt, float fleftOffset, float fbottomOffset, float frightOffset, float ftopOffset)
    {
        InitSwipeController(lookAt, fleftOffset, fbottomOffset, frightOffset, ftopOffset);
        Node.World = m_Vect3_CameraPositionAtStart;
        Node.LookAt(lookAt);
        m_fCameraToLookAtObjDistance = Vector3.Distance(Node.World, lookAt);
        m_fTheta = float.RadiansToDegrees(MathF.Atan2(Node.World.Y - lookAt.Y, m_fCameraToLookAtObjDistance));
        StopCameraController();
    }

    /// <summary>Moves the point that the camera looks at up or down.</summary>
    public void RaiseLookAt(float way) => m_Vec3LookAtPos += Vector3.UnitY * way;

    public void StopCameraController()
    {
        m_fAngularSpeedHorz = 0;
        m_fAngularSpeedVert = 0;
    }

    protected override void OnStep()
    {
        if (!IsSwipeControllerEnabled || Node.Get<Camera>() is not { Enabled: true })
            return;

        ProcessInputForSwipe();
        ChangeSpeeds();
        if (Node.World.Y <= Lowest)
            m_fAngularSpeedVert = Math.Min(0, m_fAngularSpeedVert);
        Turn(rotateCamera);
    }

    void ChangeSpeeds()
    {
        float dt = Clock.Game.Step;
        if (SwipeState is eSwipeState.START_SWIPE or eSwipeState.IN_SWIPE)
            Push();
        else if (SwipeState is eSwipeState.NO_INPUT or eSwipeState.END_SWIPE or eSwipeState.TAP)
        {
            m_fAngularSpeedHorz -= m_fAngularSpeedHorz * m_fDragCoeff_Horz * dt;
            m_fAngularSpeedVert -= m_fAngularSpeedVert * m_fDragCoeff_Vert * dt;
            if (MathF.Abs(m_fAngularSpeedHorz) < m_fMinAngularSpeedHorz)
                m_fAngularSpeedHorz = 0;
            if (MathF.Abs(m_fAngularSpeedVert) > m_fMinAngularSpeedVert)       // unlike sideways, only slow movement has inertia
                m_fAngularSpeedVert = 0;
        }
    }
}
