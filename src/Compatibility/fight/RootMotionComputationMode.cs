namespace Clankdown.Compatibility;

/// <summary>Which part of the pelvis' movement became root motion.</summary>
public enum RootMotionComputationMode
{
    ZTranslation,
    XZTranslation,
    TranslationAndRotation,
}
