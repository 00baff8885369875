namespace Clankdown.Compatibility;

/// <summary>The stages of the start. Only FEATURES had parts that the others did not.</summary>
public enum eInitialize
{
    NONE,
    QN_PLUGINS,
    INITIAL_FEATURES,
    PLUGINS,
    FEATURES,
    PRICING,
    MAX,
}
