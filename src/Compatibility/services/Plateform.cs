namespace Clankdown.Compatibility;

/// <summary>The platforms a build can be made for.</summary>
public enum Plateform
{
    None,
    Android,
    IOS,
    Amazon,
    TVOS_IOS,
    TIZEN,
}
