namespace Brelvo.Game.Items.Models;

/// <summary>The bones of a hand as objects, to be moved by animations. What the hand holds hangs under <see cref="Grip"/>.</summary>
public sealed class HandRig
{
    static Dictionary<Glove, Task<(Mesh Hands, Mesh Gloves)>> _meshes = [];

    public SceneObject[] Bones { get; }
    /// <summary>The middle of the fist.</summary>
    public SceneObject Grip { get; } = new("Grip");
    public SceneObject Arm => Bones[HandSkeleton.Arm];
    public SceneObject Sleeve => Bones[HandSkeleton.Sleeve];
    public SkinnedRenderer Hands { get; }
    public SkinnedRenderer Gloves { get; }

    public HandRig()
    {
        Bones = [.. HandSkeleton.Joints.Select(j => new SceneObject(j.Name))];
        for (int i = 0; i < Bones.Length; i++)
        {
            var (_, parent, place, _, _) = HandSkeleton.Joints[i];
            Bones[i].LocalPosition = (place - (parent < 0 ? default : HandSkeleton.Joints[parent].Place)) / 100;
            if (parent >= 0) Bones[parent].Add(Bones[i]);
        }
        Grip.LocalPosition = -HandSkeleton.Joints[HandSkeleton.Hand].Place / 100;
        Bones[HandSkeleton.Hand].Add(Grip);
        (Hands, Gloves) = (Renderer(), Renderer());
        Wear(Glove.Fingerless);
    }

    SkinnedRenderer Renderer() => new() { MeshSource = () => null, Bones = Bones, ToBone = HandMesh.ToBone };

    /// <summary>The glove decides how much of the hand is bare.</summary>
    public void Wear(Glove glove)
    {
        Hands.MeshSource = () => Meshes(glove)?.Hands;
        Gloves.MeshSource = () => Meshes(glove)?.Gloves;
    }

    /// <summary>All hands share them. Growing the skin takes a moment, so it happens aside.</summary>
    static (Mesh Hands, Mesh Gloves)? Meshes(Glove glove)
    {
        if (!_meshes.TryGetValue(glove, out var meshes)) _meshes[glove] = meshes = Task.Run(() => HandMesh.Build(glove, 0.5f));
        return meshes.IsCompleted ? meshes.Result : null;
    }

    /// <param name="curl">1 holds the handle, 0 is stretched.</param>
    public void Curl(int finger, float curl)
    {
        for (int j = 0; j < HandSkeleton.JointsOfFinger; j++)
        {
            int joint = HandSkeleton.FirstFinger + finger * HandSkeleton.JointsOfFinger + j;
            Bones[joint].LocalRotation = HandSkeleton.Turn(joint, curl);
        }
    }
}
