namespace Clankdown.Rules;

/// <summary>Which part of the pelvis' movement becomes root motion.</summary>
public enum RootMotionComputationMode
{
    ZTranslation,
    XZTranslation,
    TranslationAndRotation,
}
