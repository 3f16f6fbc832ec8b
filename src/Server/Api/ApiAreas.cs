/*
 * Puts the whole HTTP API together at startup. MapApi makes one ApiRoutes over the world and hands
 * it to each area, which adds its own calls; a last route answers whatever none of them took.
 */
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Routing;
using Server.State;

namespace Server.Api;

internal static class ApiAreas
{
    public static void MapApi(this IEndpointRouteBuilder routes, World world)
    {
        // Shared by the areas, so that their calls go through the same store of given answers.
        var api = new ApiRoutes(routes, world);
        BoardApi.AddTo(api);
        CardApi.AddTo(api);
        ClientApi.AddTo(api);
        DeckApi.AddTo(api);
        StarterDeckApi.AddTo(api);
        FollowApi.AddTo(api);
        GuildApi.AddTo(api);
        GuildJoinApi.AddTo(api);
        HomeApi.AddTo(api);
        InvitationApi.AddTo(api);
        PackApi.AddTo(api);
        ItemApi.AddTo(api);
        MissionApi.AddTo(api);
        PresentApi.AddTo(api);
        ProfileApi.AddTo(api);
        RankingApi.AddTo(api);
        RecycleApi.AddTo(api);
        ReviewApi.AddTo(api);
        RoomApi.AddTo(api);
        SessionApi.AddTo(api);
        ShopApi.AddTo(api);
        StoryApi.AddTo(api);
        TitleApi.AddTo(api);
        TutorialApi.AddTo(api);
        VersusApi.AddTo(api);
        WatchingApi.AddTo(api);
        // The catch-all path ranks below the more specific routes, so it gets only what they
        // leave, by any HTTP method.
        routes.Map("/api/{**path}", context =>
        {
            world.Log($"There is no call {context.Request.Path}");
            context.Response.StatusCode = StatusCodes.Status404NotFound;
            return Task.CompletedTask;
        });
    }
}
