namespace Clankdown.Rules;

/// <summary>Which part of the pelvis' way moves the robot.</summary>
public enum RootMotionComputationMode
{
    ZTranslation,
    XZTranslation,
    TranslationAndRotation,
}
