namespace Clankdown.Compatibility;

/// <summary>Marks what belongs to the menu of challenges.</summary>
public sealed class CategoryController : Component;
