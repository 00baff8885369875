using System.Numerics;

namespace Clankdown.Game;

/// <summary>
/// Reads touches on a part of the screen, for cameras that are turned by them. That part is given in the scene:
/// how far it reaches from a point, along the camera's right and up. Nothing happens until it is set up.
/// </summary>
public partial class SwipeController : Component
{
    const float ZoomShare = 0.04f;

    protected Vector3 m_Vec3LookAtPos;
    float m_fleftOffset, m_fbottomOffset, m_frightOffset, m_ftopOffset;
    Vector2 m_Vect2_LB, m_Vect2_RT;

    /// <summary>The gesture in this step. An end, a tap and a pinch's end last for one step.</summary>
    public eSwipeState SwipeState { get; set; }

    /// <summary>The finger's way since the last step.</summary>
    public Vector2 m_Vect2_SwipePositionDelta { get; private set; }

    public float m_fSwipeDeltaTime { get; private set; }

    /// <summary>A second's way at this speed.</summary>
    public Vector2 m_Vect2_SwipeVelocity { get; private set; }

    public Vector2 m_Vect2_PinchSeparationCurrent { get; private set; }

    /// <summary>Where the fingers stood when the zoom was told last.</summary>
    public Vector2 m_Vect2_PinchSeparationStart { get; private set; }

    /// <summary>The longest touch that is a tap.</summary>
    public float MaxTapDuration { get; set; } = 0.2f;

    /// <summary>For this many seconds after a pinch nothing is a tap.</summary>
    public float m_fPinchEndTimerMax { get; set; } = 2;

    public bool IsSwipeControllerEnabled { get; private set; }

    static float ZoomThreshold => Screen.Size.X * ZoomShare;

    public void InitSwipeController(Vector3 lookAt, float left, float bottom, float right, float top)
    {
        m_Vec3LookAtPos = lookAt;
        Node.LookAt(lookAt);
        ReDefineSwipeController(left, bottom, right, top);
    }

    /// <summary>The same point with another reach.</summary>
    public void ReDefineSwipeController(float left, float bottom, float right, float top)
    {
        m_fleftOffset = left;
        m_fbottomOffset = bottom;
        m_frightOffset = right;
        m_ftopOffset = top;
        m_Vect2_LB = Project(left, bottom);
        m_Vect2_RT = Project(right, top);
        StartSwipeController();
    }

    public void StartSwipeController() => IsSwipeControllerEnabled = true;

    public void StopSwipeController() => IsSwipeControllerEnabled = false;

    public bool CheckInputInRange(float x, float y) => x >= m_Vect2_LB.X && x <= m_Vect2_RT.X && y >= m_Vect2_LB.Y && y <= m_Vect2_RT.Y;

    /// <summary>The reach that was set last.</summary>
    protected void InitSwipeController() => InitSwipeController(m_Vec3LookAtPos, m_fleftOffset, m_fbottomOffset, m_frightOffset, m_ftopOffset);

    protected override void OnStep()
    {
        if (IsSwipeControllerEnabled)
            ProcessInputForSwipe();
    }

    Vector2 Project(float right, float up)
    {
        Vector3 seen = Node.Own<Camera>().ToScreen(m_Vec3LookAtPos + Node.Right * right + Node.Up * up);
        return new(seen.X, seen.Y);
    }
}
