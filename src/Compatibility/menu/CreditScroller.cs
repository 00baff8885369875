namespace Clankdown.Compatibility;

/// <summary>The names of the makers, which stand among the settings today.</summary>
public sealed class CreditScroller : Component;
