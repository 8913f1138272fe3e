/*
 * Shows two teams as dummies that walk from formation to formation. OnStart gives the players
 * their objects and then sends both sides to the first formation; later calls of the two Take
 * methods change one side each. Both share TakeFormation and differ in the function that turns a
 * formation's place into a position.
 */
using System.Numerics;
using Zel.Engine;
using Zel.Match;
using Zel.PlayerAvatar;

namespace Zel.Development;

/// <summary>Lets two sides of dummies walk into their formations.</summary>
public sealed class PlayerGenerator : Component
{
    private const int FirstFormation = 1, Shirt = 5, ShirtColour = 2;
    private const float MovingTime = 1.5f, Spread = 20, Depth = 700, AwayGoal = 24, DummyScale = 32;

    public required Team Home { get; init; }
    public required Team Away { get; init; }

    /// <summary>Where the home side's keeper stands.</summary>
    public required SceneObject Anchor { get; init; }

    /// <summary>The away side stands on the ground of this object, which is measured as a pitch is.</summary>
    public required SceneObject AwayPitch { get; init; }

    /// <summary>
    /// Looks at the starters alone, as the substitutes are placed at once without a tween.
    /// </summary>
    public bool IsMoving => Home.Starters.Concat(Away.Starters).Any(player => player.Object.HasTweens());

    public void TakeHomeFormation(int id)
    {
        var goal = Anchor.Position;
        TakeFormation(Home, id, goal, Place);
        // Zip ends with the shorter list, and an empty seat on the bench is skipped.
        foreach (var (player, place) in Home.subPlayers.Zip(Formation.subsPossition)) player?.Object.LocalPosition = Place(place);
        foreach (var player in Home.subPlayers.Concat(Home.reserves).OfType<FieldPlayer>()) player.formationID = id;

        // The home side stands upright before the viewer: with the goal at (80, 10), place (10, 5)
        // becomes (-120, 110, 700).
        Vector3 Place(Vector2 place) => new(goal.X - Spread * place.X, goal.Y + Spread * place.Y, Depth);
    }

    /// <summary>
    /// Here the place lies on the pitch's own ground, with its Y as depth: (10, 5) becomes (14, 0,
    /// 5).
    /// </summary>
    public void TakeAwayFormation(int id) => TakeFormation(Away, id, new(AwayGoal, 0, 0), place => new(AwayGoal - place.X, 0, place.Y));

    protected override void OnStart()
    {
        // Dummies come first, because taking a formation moves player.Object. The away side needs
        // them for its starters only, since its substitutes are never placed.
        foreach (var player in Home.Members) MakeDummy(player, Object);
        foreach (var player in Away.Starters) MakeDummy(player, AwayPitch);
        TakeHomeFormation(FirstFormation);
        TakeAwayFormation(FirstFormation);
    }

    private static void TakeFormation(Team team, int id, Vector3 goal, Func<Vector2, Vector3> place)
    {
        team.SelectedFormationID = id;
        team.DefineTheRole(id);
        team.goalKeeper.Object.MoveTo(goal, MovingTime, EaseType.InOutQuad);
        foreach (var (slot, player) in team.fieldPlayers.Index())
        {
            // The index among the field players is the slot in the formation and becomes the
            // positionID.
            player.Object.MoveTo(place(Formation.GetFormationVector(id, slot)), MovingTime, EaseType.InOutQuad);
            (player.positionID, player.formationID) = (slot, id);
            player.Positioning();
        }
        team.UpdateTheTotal();
    }

    private void MakeDummy(Player player, SceneObject ground)
    {
        var isKeeper = player is GoalKeeper;
        var figure = new AvatarController();
        figure.infomation.SetInfomation(new UniformAvatarInfomation(isKeeper ? PlayerAvatarType.GoalKeeper : PlayerAvatarType.FieldPlayer)
        {
            shirt_id = Shirt, shirt_color_id = ShirtColour,
        });
        var tag = isKeeper ? Bodies.GOALKEEPER_TAG : Bodies.FIELD_PLAYER_TAG;
        // The name is fixed here: positionID 3 gives number 4, and a keeper at 0 is called by his
        // tag.
        var dummy = World.Add(
            new(isKeeper && player.positionID == 0 ? tag : $"プレイヤー {player.positionID + 1}")
            {
                Tag = tag,
                Components = { player, figure, new BoxCollider { Centre = new(0, 1, 0), Size = new(1, 2, 2) } },
            },
            ground);
        (dummy.Rotation, dummy.Scale) = (Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.PI), new(DummyScale));
        dummy.ChangeLayerTo(tag);
        figure.Generate();
    }
}
