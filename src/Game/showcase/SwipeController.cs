using System.Numerics;

namespace Clankdown.Game;

/// <summary>
/// Reads touches on a part of the screen, for cameras that are turned by swipes. The part is a rectangle around a point of the scene,
/// given by its distances along the camera's right and up.
/// </summary>
public partial class SwipeController : Component
{
    const float ZoomShare = 0.04f;

    protected Vector3 m_Vec3LookAtPos;
    float _left, _bottom, _right, _top;
    Vector2 _leftBottom, _rightTop;

    /// <summary>The gesture in this step. END_SWIPE, TAP and PINCH_END last for one step.</summary>
    public eSwipeState SwipeState { get; set; }

    /// <summary>The movement of the finger since the last step.</summary>
    public Vector2 m_Vect2_SwipePositionDelta { get; private set; }

    /// <summary>The distance between the fingers when the zoom last changed.</summary>
    public Vector2 m_Vect2_PinchSeparationStart { get; private set; }

    /// <summary>The longest touch that is a tap.</summary>
    public float MaxTapDuration { get; set; } = 0.2f;

    /// <summary>The seconds after a pinch in which a touch does not count as a tap.</summary>
    public float m_fPinchEndTimerMax { get; set; } = 2;

    public bool IsSwipeControllerEnabled { get; private set; }

    static float ZoomThreshold => Screen.Size.X * ZoomShare;

    public void InitSwipeController(Vector3 lookAt, float left, float bottom, float right, float top)
    {
        m_Vec3LookAtPos = lookAt;
        Node.LookAt(lookAt);
        ReDefineSwipeController(left, bottom, right, top);
    }

    /// <summary>Changes the size of the rectangle.</summary>
    public void ReDefineSwipeController(float left, float bottom, float right, float top)
    {
        _left = left;
        _bottom = bottom;
        _right = right;
        _top = top;
        _leftBottom = Project(left, bottom);
        _rightTop = Project(right, top);
        StartSwipeController();
    }

    public void StartSwipeController() => IsSwipeControllerEnabled = true;

    public void StopSwipeController() => IsSwipeControllerEnabled = false;

    public bool CheckInputInRange(float x, float y) => x >= _leftBottom.X && x <= _rightTop.X && y >= _leftBottom.Y && y <= _rightTop.Y;

    /// <summary>Starts again with the last point and rectangle.</summary>
    protected void InitSwipeController() => InitSwipeController(m_Vec3LookAtPos, _left, _bottom, _right, _top);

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
