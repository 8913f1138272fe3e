/*
 * Lays out one stage with four columns of pieces around a single loaded line-up. Build signs in,
 * loads the team and then hands that same team to Formations, Names and Men, while Others needs
 * only the signed-in records. Lists and men are filled in AtStart actions, that is, once the scene
 * runs and not while it is being put together. Buttons and callbacks change the objects captured
 * when their column was built.
 */
using Zel.Engine;
using Zel.Home;
using Zel.Match;
using static Zel.Piece;

namespace Zel.Club;

/// <summary>The small pieces around a line-up that no screen uses today.</summary>
internal static class TeamPieces
{
    /// <summary>
    /// Column is the common width in pixels of lists and captions; Scale is the normal size handed
    /// to PlayerData for the men.
    /// </summary>
    private const float Column = 216, Scale = 48;

    [Level("Team pieces", IsStage = true)]
    private static IEnumerable<SceneObject> Build()
    {
        // Has to precede the team, which takes its formation ids from the records written here.
        StageSquad.SignIn();
        var team = new Team { formationIdList = GameStateManager.FomationData.Value! };
        var club = GameStateManager.UserData.Value!;
        // Starters and reserves are read from the team by the columns below, so it is loaded
        // before they are built.
        LineUp.Load(team, club, TeamMode.Usual.Open(null), GameStateManager.OwnedFootballerData.Value!);
        var camera = InterfaceCamera.Create();
        // Adds the men's layer to those the interface camera draws already; without it the
        // footballers of the third column would not be seen.
        camera.Get<Camera>()!.CullingMask |= GameLayers.Men;
        return
        [
            camera, At(0, 0, 1000, new PageBackground()), At(-456, 284, TextLine.Left("Team pieces", TextStyles.Title, 400)),
            Formations(team), Names(team), Men(team, Kits.Of(club), camera.Get<Camera>()!), Others(),
        ];
    }

    private static SceneObject Formations(Team team)
    {
        // Made before the menu, whose callback writes the name of the formation it rests on into
        // this caption.
        var chosen = Caption("Rests on a formation");
        var list = new ScrollList { ViewSize = new(Column, 212), Snaps = true };
        var menu = new FormationMenu(list, team, id => chosen.Text = FormationDataManager.Get(id).name);
        var friends = new ScrollList { ViewSize = new(Column, Theme.RowHeight) };
        // Passes positions in team.formationIdList, not formation ids; the menu's callback is what
        // receives an id.
        var fill = new AtStart(() =>
        {
            for (var index = 0; index < team.formationIdList.Count; index++) menu.AddFormation(index);
        });
        return new("Formations")
        {
            LocalPosition = new(-348, 0, 0),
            Children =
            {
                At(0, 236, chosen), At(0, 110, list, menu, fill), At(0, -30, Caption("Friends")),
                At(0, -82, friends, new FriendList(), new FriendScrollList(friends, () => new("Friend")
                {
                    Components = { new LabelListItem { Text = "Heron Park" }, new FriendListItem { Name = "Heron Park" } },
                })),
                new SceneObject(SecretaryLoader.Surface)
                {
                    LocalPosition = new(0, -220, 0),
                    Components = { new Picture { Size = new(Column, Column * 9 / 16) }, new SecretaryLoader() },
                },
            },
        };
    }

    private static SceneObject Names(Team team)
    {
        var (names, reserves) = (new ScrollList { ViewSize = new(Column, 284) }, new ScrollList { ViewSize = new(Column, 176) });
        var filler = new SelectReserveMember(reserves);
        // Puts one row of ItemType 1 at the head, then a row for each starter; the reserves go to
        // the second list through filler.
        var fill = new AtStart(() =>
        {
            Add(new() { ItemType = 1 });
            foreach (var man in team.Starters)
                Add(new()
                {
                    Id = man.NumberInTheClub, Name = man.Name, Position = man.positionCategory, Rare = man.rarityCount, Player = man,
                });
            foreach (var man in team.reserves) filler.AddReserveMember(new(man!.Name));
        });
        return new("Names")
        {
            LocalPosition = new(-104, 0, 0),
            Children =
            {
                At(0, 236, Caption("Names")), At(0, 74, names, fill), At(0, -90, Caption("Reserves")), At(0, -198, reserves, filler),
            },
        };

        // Each row object carries a label item of the column's width next to the name item, and
        // goes into the list in the order of the calls.
        void Add(PlayerNameListItem row) =>
            names.InsertItem(new("Row") { Components = { new LabelListItem { Size = new(Column, Theme.RowHeight) }, row } });
    }

    private static SceneObject Men(Team team, Kits kits, Camera camera)
    {
        var values = new Label { Style = TextStyles.Label, textWidth = 130, textHeight = 220 };
        // Shares the camera and the values label with the group, so ShowParameters has somewhere
        // to write.
        var data = new PlayerData(camera, values) { NormalScale = Scale };
        // The keeper and the first three field players, four men in all; index 1 below is
        // therefore the first field player.
        Player[] men = [team.goalKeeper, .. team.fieldPlayers[..3]];
        var group = new SceneObject("Men") { Children = { At(140, 236, Caption("Drag one onto another")), At(390, 110, values) } };
        group.Components.Add([data, new AtStart(() =>
        {
            foreach (var (number, man) in men.Index())
            {
                man.Dress(kits);
                // The parent is set before the place, because LocalPosition counts from the
                // parent. The men stand 72 apart, at x 60, 132, 204 and 276.
                man.Object.SetParent(group);
                man.Object.LocalPosition = new(60 + 72 * number, 80, 300);
            }
            // Chooses the man first, so that the parameters shown next are his.
            data.ChangeThePlayer(men[1]);
            data.ShowParameters();
            // A man with both kinds of bonus still counts once.
            var bonuses = men.Count(man => man.CheckFootballerCupBonus() || man.CheckBonusDisplay(BONUS_TYPE.MONTH));
            group.Children.Add(At(140, 50, Caption($"{bonuses} of them may earn a bonus")));
        })]);
        return group;
    }

    private static SceneObject Others()
    {
        // Both start empty and are filled by RegainTeamResource. The same points label is what
        // Swell scales.
        var (points, time) = (TextLine.Left("", TextStyles.Value, 90), TextLine.Left("", TextStyles.Value, 90));
        // One object in two roles: it is a child of the column and also what Scouting works on, so
        // it is made once and passed to both.
        var eye = At(21, 24, new Icon { Symbol = "camera" });
        var scouting = new Scouting(eye);
        var others = new SceneObject("Others") { Components = { new RegainTeamResource(points, time), scouting } };
        // The children are added after the object exists, since the Pop button's action refers to
        // others itself. Each click there adds one more plate to the column.
        others.Children.Add(
        [
            At(140, -30, Caption("Counts down")), At(32, -62, points), At(140, -62, time), eye,
            Button(100, "Swell", () => TotalNumber.ScaleText(points.Object)),
            Button(244, "Scout", scouting.ToggleScouting),
            Button(388, "Pop", () => others.Children.Add(At(388, -62, new Plate { Size = new(6) },
                new PopUpEffect { m_popInTime = 6, m_popOutTime = 6, m_destroyTimer = .2f }))),
            new SceneObject("Window")
            {
                LocalPosition = new(244, -230, 0),
                Components = { new Panel { Size = new(424, 112) } },
                Children =
                {
                    At(-80, 0, -1, Caption("A window that closes")),
                    At(180, 24, -1, new LabelButton { Icon = "x", Size = new(Theme.HitMinimum) }, new WindowCloseButton()),
                },
            },
        ]);
        return others;

        // Buttons are 128 wide and their middles 144 apart, at 100, 244 and 388, which leaves gaps
        // of 16.
        static SceneObject Button(float x, string text, Action click) =>
            At(x, -124, new LabelButton { Text = text, Size = new(128, Theme.ButtonHeight), Clicked = click });
    }

    private static Label Caption(string text) => new() { Style = TextStyles.Label, Text = text, textWidth = Column };
}
