namespace Clankdown.Compatibility;

/// <summary>The result of asking for a permission.</summary>
public sealed class PermissionData
{
    public string name { get; init; } = "";
    public string displayableName { get; init; } = "";
    public bool hasAskedAlready { get; init; }
    public bool isRequired { get; init; }
    public bool isRationalAsked { get; init; }
    public bool canShowRationalDialog { get; init; }

    public override string ToString() => QNJsonHelper.Serialize(this)!;
}
