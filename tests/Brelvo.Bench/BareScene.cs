namespace Brelvo.Bench;

/// <summary>Always the same 300 boxes, with nothing of the game in them: what this machine can draw at this moment.</summary>
static class BareScene
{
    public static Scene Build()
    {
        var boxes = new MeshBuilder();
        boxes.Box(Vector3.Zero, Vector3.One, 0, default);
        var (mesh, material) = (boxes.Build(), new Material(new Shader("bare")));
        var scene = new Scene("Bare") { Children = { new SceneObject("Camera") { Components = { new Camera { ShowsSky = false } } } } };
        for (int i = 0; i < 300; i++)
            scene.Add(new SceneObject
            {
                LocalPosition = new(i % 20 * 3 - 28.5f, i / 20 * 3 - 21, 40), LocalScale = new(2),
                Components = { new MeshRenderer { Mesh = mesh, Material = material } },
            });
        return scene;
    }
}
