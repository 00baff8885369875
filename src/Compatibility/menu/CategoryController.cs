namespace Clankdown.Compatibility;

/// <summary>Marks something that belongs to the menu of challenges.</summary>
public sealed class CategoryController : Component;
