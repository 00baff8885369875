namespace Clankdown.Game;

/// <summary>Gives the materials of its node a time that loops from 0 to 1, which moves conveyor belts.</summary>
public sealed class ShaderTime : Component
{
    public const string Name = "_ShaderTime";

    public float ScrollRate { get; set; } = 1;

    protected override void OnStart() => _ = Node.Get<Model>()?.Material;       // creates the material if there is none yet

    protected override void OnStep()
    {
        foreach (Material material in Node.Get<Model>()?.Materials ?? [])
            material.Values[Name] = new((float)(Clock.Game.Now * ScrollRate % 1));
    }
}
