namespace Clankdown.Compatibility;

/// <summary>Amounts need no more than their product: <see cref="UserInAppInfo"/>.</summary>
public sealed record UserInAppInfoData;
