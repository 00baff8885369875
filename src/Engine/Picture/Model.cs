namespace Clankdown.Engine;

public sealed class Model : Component { public string Path { get; set; } = ""; public List<Material> Materials { get; } = []; }
