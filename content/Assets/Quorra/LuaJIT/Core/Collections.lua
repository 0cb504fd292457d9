-- Walks a list or an array of the program: "for index, item in each(list)". The index counts from 0, as the list does.
function each(list)
  local index = -1
  return function()
    index = index + 1
    if index < #list then return index, list[index] end
  end
end
