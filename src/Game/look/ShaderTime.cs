namespace Clankdown.Game;

/// <summary>Gives the surfaces of its node a clock that runs from 0 to 1, over and over: the belts of a place run by it.</summary>
public sealed class ShaderTime : Component
{
    public const string Usual = "_ShaderTime";

    public float ScrollRate { get; set; } = 1;
    public string ScrollVarName { get; set; } = Usual;

    protected override void OnStart() => _ = Node.Get<Model>()?.Material;

    protected override void OnStep()
    {
        foreach (Material material in Node.Get<Model>()?.Materials ?? [])
            material.Values[ScrollVarName] = new((float)(Clock.Game.Now * ScrollRate % 1));
    }
}
