/*
 * Builds what the goal scene adds to its set: the word in six pieces, the scorer's name and the
 * score. Each piece gets a model and a motion path of the same name, and a GoalCharacter on their
 * common parent flies them in when it starts.
 */
using System.Numerics;
using Zel.Engine;
using static Zel.Piece;

namespace Zel.Match;

/// <summary>The letters above the scorer, his name and the new score below him.</summary>
internal static class GoalLayout
{
    private const float LetterHeight = 96, LettersY = 206, LettersZ = 300, First = .3f, Stagger = .07f, NameY = -192, ScoreY = -268;

    // Where each stands in the word, in heights of a letter.
    private static readonly (string Mesh, float X)[] word =
        [("G", 0), ("O", .95f), ("A", 1.9f), ("L", 2.74f), ("exclamation_a", 3.33f), ("exclamation_b", 3.74f)];

    public static IEnumerable<SceneObject> Create(GoalScene scene) =>
    [
        Letters(),
        At(0, NameY, 100, scene.shootPlayerName.Set(TextStyles.SubjectName.On3D(), 900, Label.Align.Center)),
        ScoreLayout.Create(scene, ScoreY, TextStyles.SubjectName, delay: .7f),
    ];

    private static SceneObject Letters()
    {
        var meshes = World.Current.Resources.Model("Stadium/goal_letters")?.Meshes ?? [];
        var (whole, look) = (new SceneObject("Letters"), new Material("letters") { Shader = Shader.Unlit });
        // Select is lazy: paths and models are added only while the spread below fills the array,
        // so this must be enumerated just once.
        var letters = word.Select((place, i) =>
        {
            // Half the last X, 1.87, centres the word and .12 shifts it: G ends at (0 - 1.87 +
            // .12) * 96 = -168.
            var end = new Vector3((place.X - word[^1].X / 2 + .12f) * LetterHeight, LettersY, LettersZ);
            // Doubling X spreads the starts: G sets off from -336, 300 above its end.
            var start = end + new Vector3(end.X, 300, 0);
            whole.Add(new MotionPath { PathName = place.Mesh, Nodes = [start, end - new Vector3(0, 14, 0), end] });
            var model = new SceneObject(place.Mesh)
            {
                LocalPosition = start,
                LocalScale = new(LetterHeight),
                LocalAngles = new(-10, -14, 0),
                Components = { new MeshRenderer { Mesh = meshes.FirstOrDefault(mesh => mesh.Name == place.Mesh), Materials = [look] } },
            };
            whole.Children.Add(model);
            return new GoalCharacter.Letter(model, place.Mesh, First + i * Stagger, new(0, 360, 0));
        });
        whole.Add(new GoalCharacter { Letters = [.. letters] });
        return whole;
    }
}
