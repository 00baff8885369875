namespace Clankdown.Compatibility;

/// <summary>What moves the camera of the menu's 3D scene.</summary>
public enum eMenu3DCameraState
{
    NULL,
    SWIPE_CONTROLLED,
    FREE_ROTATION,
    SPECIAL_CAMERA,
    PINCH_CONTROLLED,
}
