using Zel.Engine;

namespace Zel.Tests;

public class MatchStadiumTests
{
    private static readonly ClubColours colours = ClubColours.Of(new() { shirt_color_id = 1 }, new());

    private readonly World world;

    public MatchStadiumTests()
    {
        GameContent.Load();
        world = new(new() { Resources = GameContent.Resources, Catalogue = new(typeof(Theme).Assembly) });
    }

    [Fact]
    public void Each_number_has_a_stadium_of_its_own_and_others_have_none()
    {
        var pieces = new HashSet<int>();
        for (var number = 1; number <= 9; number++)
        {
            var stadium = Add(new MatchStadium());
            stadium.SetStadium(number, colours, DayTime.Night);
            Assert.Equal(number > 2, stadium.isBigStadium);
            Assert.True(pieces.Add(stadium.stadium!.GetAllInChildren<MeshRenderer>().Sum(r => r.Mesh!.Indices.Length)));
        }
        foreach (var number in new[] { 0, 10, -1 })
        {
            var stadium = Add(new MatchStadium());
            stadium.SetStadium(number, colours, DayTime.Day);
            Assert.Null(stadium.stadium);
        }
    }

    private T Add<T>(T component) where T : Component
    {
        world.Add(new SceneObject(typeof(T).Name) { Components = { component } });
        return component;
    }
}
